import type { ReadonlySignal } from "@preact/signals";
import "./ticks.css";

interface TickProps {
  ticked: ReadonlySignal<boolean>;
  /** Unless a `label` element names it by its `id`. */
  label?: string;
  id?: string;
  onTap: (on: boolean) => void;
}

/** The signal goes straight to the element: a tick redraws no component, however long the cart. */
export function Tick({ ticked, label, id, onTap }: TickProps) {
  return (
    <input
      type="checkbox"
      class="tick"
      id={id}
      aria-label={label}
      checked={ticked}
      onChange={({ currentTarget }) => {
        onTap(!ticked.peek());
        // The state has the last word: a cart without anything to order can't be ticked.
        currentTarget.checked = ticked.peek();
      }}
    />
  );
}
