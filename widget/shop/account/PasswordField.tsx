/*
 * Draws a password input with a button that switches between hidden and readable text. The value
 * belongs to the parent: typing goes out through onInput and comes back as value, while only the
 * visibility is kept here. Field draws the frame for an error and hands over the marks that are
 * spread onto the input.
 */
import { useState } from "preact/hooks";
import { t } from "../../script/texts/fixed/login";
import { Field } from "../../ui/fields/Field";
import "./fields.css";

interface PasswordFieldProps {
  value: string;
  onInput: (value: string) => void;
  /** Whether the browser offers a kept password or makes up a new one. */
  kind?: "current-password" | "new-password";
  /**
   * Falls back to the general password label only when left out; an empty string would stay empty.
   */
  label?: string;
  /** What must be mended. */
  wrong?: string | undefined;
}

/**
 * The browser applies this limit to what the customer types or pastes, not to a value set by the
 * parent.
 */
const longest = 20;
const asText = { type: "text" } as const;
const asPassword = { type: "password" } as const;

/** A password, hidden until the customer wants to see it. */
export function PasswordField({
  value,
  onInput,
  kind = "current-password",
  label = t.password,
  wrong,
}: PasswordFieldProps) {
  // Starts hidden again whenever the field is mounted anew; switching changes the input's type and
  // leaves the value alone.
  const [shown, setShown] = useState(false);
  return (
    <Field class="password-field" wrong={wrong}>
      {(marks) => (
        <>
          <label>
            <input
              {...(shown ? asText : asPassword)}
              name="password"
              autocomplete={kind}
              autocapitalize="none"
              spellcheck={false}
              enterKeyHint="done"
              maxLength={longest}
              placeholder=" "
              value={value}
              {...marks}
              onInput={(event) => onInput(event.currentTarget.value)}
            />
            <span>{label}</span>
          </label>
          <button type="button" aria-label={t.show_password} aria-pressed={shown} onClick={() => setShown(!shown)}>
            <svg viewBox="0 0 24 24" aria-hidden="true">
              <path d="M2.5 12S6 5.5 12 5.5 21.5 12 21.5 12 18 18.5 12 18.5 2.5 12 2.5 12Z" />
              <circle cx="12" cy="12" r="3" />
              <path class="closed" d="m4 20 16-16" />
            </svg>
          </button>
        </>
      )}
    </Field>
  );
}
