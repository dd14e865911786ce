import type { ComponentProps } from "preact";
import { useState } from "preact/hooks";
import { cleanField } from "./cleanField";
import { Field } from "./Field";

export interface FloatingInputProps {
  label: string;
  value: string;
  onInput: (value: string) => void;
  required?: boolean;
  /**
   * Most characters, counted after the filter: a paste may have blanks that it takes out. A longer text that the customer
   * finds in the field may be mended at its own length.
   */
  max?: number;
  /** Leaves only what may stand in the field. */
  filter?: (typed: string) => string;
  /** In place of a filter, for a rule that asks where the caret is: puts right what was just typed. */
  correct?: (input: HTMLInputElement) => void;
  /** Shows its value and takes none. */
  locked?: boolean;
  /** What must be mended. */
  wrong?: string | undefined;
  hint?: string;
  /** Stands in the empty field once the label has made room. */
  placeholder?: string;
  onLeave?: (value: string) => void;
  /** Keyboard, completion and role: what the browser should know of the field. */
  field?: ComponentProps<"input">;
}

/** A field whose label lies in it while it is empty, and above it otherwise. */
export function FloatingInput(props: FloatingInputProps) {
  const { label, value, onInput, required, filter, locked, wrong, onLeave, field } = props;
  const [found, setFound] = useState(0);
  const max = props.max && Math.max(props.max, found);
  const { correct = (input) => filter && cleanField(input, filter, max) } = props;
  return (
    <Field wrong={wrong} hint={props.hint}>
      {(marks) => (
        <label>
          <input
            {...field}
            {...marks}
            placeholder={props.placeholder ?? " "}
            value={value}
            required={required}
            maxLength={filter ? undefined : max}
            readOnly={locked}
            onFocusIn={({ currentTarget }) => setFound(currentTarget.value.length)}
            onInput={({ currentTarget }) => {
              correct(currentTarget);
              onInput(currentTarget.value);
            }}
            onBlur={({ currentTarget }) => onLeave?.(currentTarget.value)}
          />
          <span>
            {label}
            {required && <i aria-hidden="true"> *</i>}
          </span>
        </label>
      )}
    </Field>
  );
}
