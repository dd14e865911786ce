import "./Select.css";

export interface Option {
  value: string;
  text: string;
}

interface SelectProps {
  label: string;
  /** The label stands above the list; without this the entries speak for it. */
  labelled?: boolean;
  required?: boolean;
  value: string;
  options: readonly Option[];
  onChange: (value: string) => void;
  id?: string;
  disabled?: boolean;
}

/** One of a list, chosen in the device's own picker. */
export const Select = ({ label, labelled, required, value, options, onChange, id, disabled }: SelectProps) => (
  <label class="select">
    <span class={labelled ? "quiet" : "sr-only"}>
      {label}
      {required && <i aria-hidden="true"> *</i>}
    </span>
    <select
      id={id}
      disabled={disabled}
      value={value}
      aria-required={required}
      onChange={({ currentTarget }) => onChange(currentTarget.value)}
    >
      {options.map((option) => (
        <option key={option.value} value={option.value}>
          {option.text}
        </option>
      ))}
    </select>
  </label>
);
