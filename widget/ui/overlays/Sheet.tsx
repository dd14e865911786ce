import type { ComponentChildren } from "preact";
import { useEffect, useState } from "preact/hooks";
import { t } from "../../script/texts/fixed/controls";
import { useModal } from "./modal";
import "./Sheet.css";

interface SheetProps {
  open: boolean;
  /** The customer closes it: by its button, the back key or a tap beside it. */
  onClose: () => void;
  /** Height as CSS writes it; by default as high as its content, up to most of the page. */
  height?: string;
  /** Draws a head with the title and a button to close. */
  title?: string;
  /** Stays at the bottom while the rest scrolls: the buttons. */
  foot?: ComponentChildren;
  /** A tap beside it does nothing: a choice would be lost. */
  held?: boolean;
  children?: ComponentChildren;
}

/** How long the content stays while the sheet sinks. */
const sinking = 250;

/** A sheet that rises from the bottom over the dimmed page. */
export function Sheet({ open, onClose, height, title, foot, held, children }: SheetProps) {
  const dialog = useModal(open, onClose);
  const [drawn, draw] = useState(open);
  useEffect(() => {
    if (open) return draw(true);
    const timer = setTimeout(() => draw(false), sinking);
    return () => clearTimeout(timer);
  }, [open]);

  return (
    <dialog ref={dialog} class="sheet" aria-label={title}>
      <div class="sheet-panel" tabIndex={-1} style={{ height }}>
        {title !== undefined && (
          <header>
            <h2 class="heading">{title}</h2>
            <button type="button" class="close" aria-label={t.close} onClick={onClose} />
          </header>
        )}
        {(open || drawn) && <div class="sheet-content">{children}</div>}
        {foot && (open || drawn) && <footer>{foot}</footer>}
      </div>
      {held ? (
        <div class="beside" />
      ) : (
        <button type="button" class="beside" aria-hidden="true" tabIndex={-1} onClick={onClose} />
      )}
    </dialog>
  );
}

interface CancelOrConfirmProps {
  t: { cancel: string; confirm: string };
  onCancel: () => void;
  onConfirm: () => void;
}

/** The foot of a sheet in which something is chosen. */
export const CancelOrConfirm = ({ t, onCancel, onConfirm }: CancelOrConfirmProps) => (
  <>
    <button type="button" class="button second" onClick={onCancel}>
      {t.cancel}
    </button>
    <button type="button" class="button" onClick={onConfirm}>
      {t.confirm}
    </button>
  </>
);
