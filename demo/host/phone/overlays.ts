/** What the host shows over the module: its own screens, dialogs and menu, the newest on top. */
import { signal } from "@preact/signals";
import type { ComponentChildren } from "preact";

interface Overlay {
  id: number;
  view: ComponentChildren;
  close: () => void;
}

export const overlays = signal<Overlay[]>([]);
let lastId = 0;

/** Shows something until it closes itself with an answer, or is left without one. */
export function present<T = never>(draw: (close: (answer?: T) => void) => ComponentChildren): Promise<T | undefined> {
  return new Promise((resolve) => {
    lastId += 1;
    const id = lastId;
    const close = (answer?: T) => {
      overlays.value = overlays.value.filter((overlay) => overlay.id !== id);
      resolve(answer);
    };
    overlays.value = [...overlays.value, { id, view: draw(close), close: () => close() }];
  });
}

/** Leaves the one on top; false when there is none. */
export function leaveTop(): boolean {
  const top = overlays.value.at(-1);
  top?.close();
  return top !== undefined;
}
