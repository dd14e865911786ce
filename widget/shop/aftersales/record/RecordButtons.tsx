/*
 * Draws the buttons offered at the end of a record, where only a main one keeps the focus in the
 * field being edited.
 */
import { keepFocus } from "../keepFocus";

interface RecordButton {
  text: string;
  act: () => unknown;
  main?: boolean;
}

/** The buttons that end a record, without those that its status doesn't offer. */
export function RecordButtons({ of }: { of: (RecordButton | false | undefined)[] }) {
  // Callers can write `condition && button` in the list; what the condition turns down is dropped
  // here.
  const offered = of.filter((button) => button !== false && button !== undefined);
  // Otherwise an empty card would be left standing.
  if (offered.length === 0) return null;
  return (
    <div class="card record-buttons">
      {offered.map(({ text, act, main }) => (
        <button
          key={text}
          type="button"
          class={main ? "button" : "button second"}
          onMouseDown={main ? keepFocus : undefined}
          onClick={act}
        >
          {text}
        </button>
      ))}
    </div>
  );
}
