import "../../script/page/keyboard";
import { cleanField } from "./cleanField";
import { plainDashes } from "./plainDashes";
import "./TextArea.css";

/** Drops pictures and signs that the back end can't keep. Of a dash a hyphen stays: "44–46" is no 4446. */
export const cleanEmoji = (text: string) => plainDashes(text).replace(/[\u2000-\u3fff\ud000-\udfff|\\]/g, "");

interface TextAreaProps {
  label: string;
  value: string;
  onInput: (value: string) => void;
  max: number;
  placeholder?: string;
  /** In place of "12/500". */
  counter?: string;
  /** Takes out emoji as they are typed, or what a filter of its own says. */
  clean?: boolean | ((text: string) => string);
}

/** A field for several lines that counts them off. */
export function TextArea({ label, value, onInput, max, placeholder, counter, clean }: TextAreaProps) {
  const take = (field: HTMLTextAreaElement) => {
    if (clean) cleanField(field, clean === true ? cleanEmoji : clean);
    onInput(field.value);
  };
  return (
    <label class="text-area">
      <span>{label}</span>
      <textarea
        rows={4}
        maxLength={max}
        placeholder={placeholder}
        value={value}
        // Android's keyboards compose every word, and a new text in the field would break off the word.
        onInput={({ currentTarget, isComposing }) => (isComposing ? onInput(currentTarget.value) : take(currentTarget))}
        onCompositionEnd={({ currentTarget }) => take(currentTarget)}
      />
      <output class="note">{counter ?? `${value.length}/${max}`}</output>
    </label>
  );
}
