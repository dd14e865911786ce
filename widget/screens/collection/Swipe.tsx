import type { ComponentChildren } from "preact";
import { useRef, useState } from "preact/hooks";

interface SwipeProps {
  /** The button that a swipe to the left uncovers. */
  action: string;
  onAct: () => void;
  children: ComponentChildren;
}

/** A finger that has gone this many pixels sideways means it. */
const enough = 10;

/** A row that slides aside. Moves up and down belong to the page: the browser ends the gesture when it scrolls. */
export function Swipe({ action, onAct, children }: SwipeProps) {
  const [open, setOpen] = useState(false);
  const gesture = useRef<{ x: number; y: number; slid: boolean } | undefined>(undefined);

  function follow({ clientX, clientY, buttons }: PointerEvent) {
    const from = gesture.current;
    if (!from || !buttons) return;
    const sideways = clientX - from.x;
    if (Math.abs(sideways) <= Math.max(enough, Math.abs(clientY - from.y))) return;
    from.slid = true;
    setOpen(sideways < 0);
  }

  return (
    <div
      class={open ? "swipe open" : "swipe"}
      onPointerDown={({ clientX, clientY }) => {
        gesture.current = { x: clientX, y: clientY, slid: false };
      }}
      onPointerMove={follow}
      onClickCapture={(event) => {
        // A mouse ends its slide with a click.
        if (gesture.current?.slid && event.detail > 0) event.stopPropagation();
      }}
    >
      {children}
      <button type="button" class="swipe-action" onClick={onAct}>
        {action}
      </button>
    </div>
  );
}
