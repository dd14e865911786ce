import "./Stepper.css";

interface StepperProps {
  value: number;
  onStep: (by: 1 | -1) => void;
  /** A whole number typed in; whoever holds the value decides what becomes of it. */
  onType: (value: number) => void;
  /** At these the buttons turn grey. */
  least?: number;
  most?: number;
  disabled?: boolean;
}

/** Minus, number, plus. It knows no rule of its own. */
export function Stepper({ value, onStep, onType, least = -Infinity, most = Infinity, disabled }: StepperProps) {
  const leave = (field: HTMLInputElement) => {
    const typed = Number.parseInt(field.value, 10);
    field.value = String(value);
    if (!Number.isNaN(typed) && typed !== value) onType(typed);
  };
  return (
    <div class="stepper">
      <button type="button" aria-label="Меньше" disabled={disabled || value <= least} onClick={() => onStep(-1)}>
        −
      </button>
      <input
        inputMode="numeric"
        aria-label="Количество"
        disabled={disabled}
        maxLength={4}
        value={value}
        onFocus={({ currentTarget }) => currentTarget.select()}
        onInput={({ currentTarget }) => {
          currentTarget.value = currentTarget.value.replace(/\D/g, "");
        }}
        onKeyDown={({ key, currentTarget }) => key === "Enter" && currentTarget.blur()}
        onBlur={({ currentTarget }) => leave(currentTarget)}
      />
      <button type="button" aria-label="Больше" disabled={disabled || value >= most} onClick={() => onStep(1)}>
        +
      </button>
    </div>
  );
}
