/*
 * Gives the sections of the panel their common frame, a block that folds and starts open, and a
 * labelled select typed by the keys of its options. The select keeps no choice itself: it shows
 * value and reports a pick through onChange.
 */
import type { ComponentChildren } from "preact";

interface SectionProps {
  title: string;
  children: ComponentChildren;
}

export function Section({ title, children }: SectionProps) {
  return (
    <details open>
      <summary>{title}</summary>
      <div class="fields">{children}</div>
    </details>
  );
}

interface SelectProps<T extends string> {
  label: string;
  /**
   * Left out when T is inferred, so a value that is no key of the options fails to compile instead
   * of widening T.
   */
  value: NoInfer<T>;
  /** Value → what it says. */
  options: Readonly<Record<T, string>>;
  onChange: (value: T) => void;
}

export function Select<T extends string>({ label, value, options, onChange }: SelectProps<T>) {
  const entries = Object.entries(options) as [T, string][];
  return (
    <label>
      {label}
      <select
        value={value}
        onChange={(event) => {
          // The options are drawn from entries in this order, so the index leads back to the key
          // with its type. An index of -1 finds nothing and is ignored.
          const chosen = entries[event.currentTarget.selectedIndex];
          if (chosen) onChange(chosen[0]);
        }}
      >
        {entries.map(([name, text]) => (
          <option key={name} value={name}>
            {text}
          </option>
        ))}
      </select>
    </label>
  );
}
