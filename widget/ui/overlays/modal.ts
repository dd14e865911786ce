import { useLayoutEffect, useRef } from "preact/hooks";
import { app } from "../../script/app";
import { keepCoverOnTop } from "../../script/page/loadingCover";
import { shade } from "./shade";
import "./modal.css";

/**
 * Shows a `dialog` over the page while `open`: it takes the focus and gives it back, the page behind stands still, and
 * Escape, the back key and the swipe ask it to close before they reach anything else.
 */
export function useModal(open: boolean, onClose: (() => void) | undefined) {
  const element = useRef<HTMLDialogElement>(null);
  const close = useRef(onClose);
  close.current = onClose;

  useLayoutEffect(() => {
    const dialog = element.current;
    if (!open || !dialog) return;
    const ask = (event: Event) => {
      event.preventDefault();
      close.current?.();
    };
    dialog.addEventListener("cancel", ask);
    dialog.showModal();
    keepCoverOnTop();
    dialog.querySelector<HTMLElement>("[tabindex='-1']")?.focus({ preventScroll: true });
    const lighten = shade();
    const off = app.on("back", () => {
      close.current?.();
      return true;
    });
    return () => {
      off();
      lighten();
      dialog.removeEventListener("cancel", ask);
      dialog.close();
      keepCoverOnTop();
    };
  }, [open]);

  return element;
}
