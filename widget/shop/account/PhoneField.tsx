import type { TargetedKeyboardEvent } from "preact";
import { t } from "../../script/texts/fixed/login";
import { Field } from "../../ui/fields/Field";
import { displayNumber, isPhoneNumber, longestNumber, plainNumber } from "./phone";
import "./fields.css";

interface PhoneFieldProps {
  /** Digits alone, as far as they are typed. */
  plain: string;
  onInput: (plain: string) => void;
  onLeave?: () => void;
  /** What must be mended. */
  wrong?: string | undefined;
}

/** Where the caret stands once this many digits lie before it. */
function caretAfter(shown: string, digits: number): number {
  let place = 0;
  for (let left = digits; left > 0 && place < shown.length; place++) {
    if (plainNumber(shown.charAt(place))) left--;
  }
  return place;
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
  const read = (input: HTMLInputElement) => {
    const before = plainNumber(input.value.slice(0, input.selectionStart ?? undefined)).length;
    const next = plainNumber(input.value).slice(0, longestNumber);
    const shown = displayNumber(next);
    if (shown !== input.value) {
      const caret = caretAfter(shown, before);
      input.value = shown;
      input.setSelectionRange(caret, caret);
    }
    onInput(next);
  };
  /** A complete number takes no further digit. */
  const isFull = (event: InputEvent, input: HTMLInputElement) =>
    event.inputType === "insertText" && isPhoneNumber(plain) && input.selectionStart === input.selectionEnd;

  return (
    <Field class="phone-field" wrong={wrong}>
      {(marks) => (
        <label>
          <input
            type="tel"
            name="username"
            autocomplete="username"
            enterKeyHint="next"
            value={displayNumber(plain)}
            {...marks}
            onBeforeInput={(event) => isFull(event, event.currentTarget) && event.preventDefault()}
            onInput={(event) => read(event.currentTarget)}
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
