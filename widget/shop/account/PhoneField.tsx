import type { TargetedKeyboardEvent } from "preact";
import { t } from "../../script/texts/fixed/login";
import { Field } from "../../ui/fields/Field";
import { correctNumber } from "./correctNumber";
import { displayNumber, plainNumber } from "./phone";
import "./fields.css";

interface PhoneFieldProps {
  /** Digits alone, as far as they are typed. */
  plain: string;
  onInput: (plain: string) => void;
  onLeave?: () => void;
  /** What must be mended. */
  wrong?: string | undefined;
}

/** The keyboard's key says "next" here, though it would submit the form. */
function leadOn(event: TargetedKeyboardEvent<HTMLInputElement>): void {
  if (event.key !== "Enter") return;
  const empty = event.currentTarget.form?.querySelector<HTMLInputElement>("input:placeholder-shown");
  if (!empty) return;
  event.preventDefault();
  empty.focus();
}

/** Takes a number as it is typed or pasted, and writes a complete one in its usual form. */
export function PhoneField({ plain, onInput, onLeave, wrong }: PhoneFieldProps) {
  const shown = displayNumber(plain);
  return (
    <Field class="phone-field" wrong={wrong}>
      {(marks) => (
        <label>
          <input
            type="tel"
            name="username"
            autocomplete="username"
            enterKeyHint="next"
            value={shown}
            {...marks}
            onInput={({ currentTarget }) => {
              correctNumber(currentTarget, shown, displayNumber);
              onInput(plainNumber(currentTarget.value));
            }}
            onKeyDown={leadOn}
            onBlur={onLeave}
          />
          <span>{t.phone}</span>
          <b class="prefix">{t.phone_prefix}</b>
        </label>
      )}
    </Field>
  );
}
