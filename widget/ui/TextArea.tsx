import "../script/keyboard";
import "./TextArea.css";

/** Drops pictures and signs that the back end can't keep. */
export const cleanEmoji = (text: string) => text.replace(/[\u2000-\u3fff\ud000-\udfff|\\]/g, "");

interface TextAreaProps {
  label: string;
  value: string;
  onInput: (value: string) => void;
  max: number;
  /** Takes out emoji as they are typed. */
  clean?: boolean;
}

/** A field for several lines that counts them off. */
export function TextArea({ label, value, onInput, max, clean }: TextAreaProps) {
  const take = (field: HTMLTextAreaElement) => {
    if (clean) field.value = cleanEmoji(field.value);
    onInput(field.value);
  };
  return (
    <label class="text-area">
      <span>{label}</span>
      <textarea
        rows={4}
        maxLength={max}
        value={value}
        onInput={({ currentTarget, isComposing }) => !isComposing && take(currentTarget)}
        onCompositionEnd={({ currentTarget }) => take(currentTarget)}
      />
      <output class="note">
        {value.length}/{max}
      </output>
    </label>
  );
}
