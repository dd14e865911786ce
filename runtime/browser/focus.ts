/** Typing fields would bring the keyboard up on a phone when they get the focus back. */
const field = "input, textarea, [contenteditable]";

/** Remembers which element within this box has the focus, be it in a page; the result gives it back. */
export function heldFocus(box: HTMLElement): (() => void) | undefined {
  const outer = document.activeElement;
  if (!(outer instanceof HTMLIFrameElement) || !box.contains(outer)) return undefined;
  const inner = outer.contentDocument?.activeElement;
  return () => {
    outer.contentWindow?.focus();
    if (!inner || !("focus" in inner) || typeof inner.focus !== "function") return;
    if (inner.matches(field) && matchMedia("(pointer: coarse)").matches) return;
    inner.focus({ preventScroll: true });
  };
}
