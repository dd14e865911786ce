import { useId, useState } from "preact/hooks";
import { t } from "../../script/texts/fixed/controls";
import { FloatingInput, type FloatingInputProps } from "./FloatingInput";
import "./Suggesting.css";

interface SuggestingProps extends Pick<FloatingInputProps, "label" | "value" | "onInput" | "max" | "wrong" | "locked"> {
  id: string;
  /** The customer is in the field. */
  open: boolean;
  /** Rows are on their way. */
  busy: boolean;
  rows: readonly string[];
  onOpen: () => void;
  onPick: (row: number) => void;
  /** The field was left without a pick. */
  onLeave: () => void;
}

/** Pressing a row would take the focus from the field, which counts as leaving it, before the row is picked. */
const keepFocus = (event: Event) => event.preventDefault();

/** A field that must be filled from the rows that it suggests. */
export function Suggesting({ id, open, busy, rows, onOpen, onPick, onLeave, ...input }: SuggestingProps) {
  const list = useId();
  const [marked, mark] = useState<{ rows: readonly string[]; at: number }>();
  const at = marked && marked.rows.join() === rows.join() ? marked.at : -1;
  const leave = () => document.getElementById(id)?.blur();

  function onKeyDown(event: KeyboardEvent): void {
    const keys: Record<string, () => void> = {
      ArrowDown: () => mark({ rows, at: Math.min(at + 1, rows.length - 1) }),
      ArrowUp: () => mark({ rows, at: Math.max(at - 1, 0) }),
      Enter: () => rows[at] !== undefined && onPick(at),
      Escape: leave,
    };
    if (!open || !(event.key in keys)) return;
    event.preventDefault();
    keys[event.key]?.();
  }

  return (
    <div class={`suggesting ${busy ? "busy" : ""}`}>
      <FloatingInput
        {...input}
        required
        field={{
          id,
          role: "combobox",
          autocomplete: "off",
          enterKeyHint: "search",
          disabled: input.locked,
          "aria-autocomplete": "list",
          "aria-expanded": open && rows.length > 0,
          "aria-controls": list,
          "aria-activedescendant": open && at >= 0 ? `${list}-${at}` : undefined,
          onFocus: () => open || onOpen(),
          onKeyDown,
        }}
        // A look into another app keeps the customer in the field.
        onLeave={() => open && document.activeElement?.id !== id && onLeave()}
      />
      <div id={list} role="listbox" aria-label={input.label} hidden={!open || !rows.length} onMouseDown={keepFocus}>
        {rows.map((row, index) => (
          // biome-ignore lint/a11y/useKeyWithClickEvents: the field takes the keys
          <div
            key={index}
            id={`${list}-${index}`}
            role="option"
            tabIndex={-1}
            aria-selected={index === at}
            onClick={() => onPick(index)}
          >
            {row}
          </div>
        ))}
      </div>
      {open && (
        <button type="button" class="link" onMouseDown={keepFocus} onClick={leave}>
          {t.close}
        </button>
      )}
    </div>
  );
}
