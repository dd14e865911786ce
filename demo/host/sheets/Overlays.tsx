/*
 * Draws the shared `overlays` list as stacked dialogs, the last entry on top and the others inert
 * beneath it. Escape, or a click on a layer's bare background, goes through `leaveTop`, which
 * closes the top overlay without an answer; the changed signal then draws the stack again.
 */
import type { ComponentChildren } from "preact";
import { useLayoutEffect, useRef } from "preact/hooks";
import { heldFocus } from "../../../runtime/browser/focus";
import { leaveTop, overlays } from "../phone/overlays";

interface LayerProps {
  onTop: boolean;
  children: ComponentChildren;
}

/** Takes the focus while it is open and gives it back afterwards. */
function Layer({ onTop, children }: LayerProps) {
  const place = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    // Read before the layer takes the focus; afterwards this would be the layer itself, and there
    // would be nothing to go back to.
    const before = document.activeElement;
    const giveBack = heldFocus(document.body) ?? (() => before instanceof HTMLElement && before.focus());
    place.current?.setAttribute("aria-label", place.current.querySelector("h1, h2")?.textContent ?? "");
    place.current?.focus();
    return () => void giveBack();
  }, []);
  return (
    <div
      ref={place}
      class="layer"
      role="dialog"
      aria-modal="true"
      tabIndex={-1}
      inert={!onTop}
      onKeyDown={(event) => event.key === "Escape" && leaveTop()}
      onClick={(event) => event.target === event.currentTarget && leaveTop()}
    >
      {children}
    </div>
  );
}

/** All that the host shows over the module now. */
export function Overlays() {
  const open = overlays.value;
  return open.map((overlay, place) => (
    <Layer key={overlay.id} onTop={place === open.length - 1}>
      {overlay.view}
    </Layer>
  ));
}
