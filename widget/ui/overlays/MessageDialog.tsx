import type { ComponentChildren } from "preact";
import { useId } from "preact/hooks";
import { t } from "../../script/texts/fixed/controls";
import { useModal } from "./modal";
import "./MessageDialog.css";

interface MessageDialogProps {
  title?: ComponentChildren;
  text: ComponentChildren;
  /** The first is the main one. */
  buttons: { text: string; onClick: () => void }[];
  /** Escape, the back key and a tap beside it; without it only the buttons close. */
  onClose?: () => void;
  /** A cross in the corner does the same. */
  cross?: true;
}

/** A box in the middle of the page, shown for as long as it is drawn. */
export function MessageDialog({ title, text, buttons, onClose, cross }: MessageDialogProps) {
  const dialog = useModal(true, onClose);
  const titleId = useId();
  return (
    <dialog ref={dialog} class="message" aria-labelledby={title ? titleId : undefined}>
      {onClose && <button type="button" class="beside" aria-hidden="true" tabIndex={-1} onClick={onClose} />}
      <div class="message-box" tabIndex={-1}>
        {cross && <button type="button" class="close" aria-label={t.close} onClick={onClose} />}
        {title && <h2 id={titleId}>{title}</h2>}
        <div class="message-text">{text}</div>
        <div class="message-buttons">
          {buttons.map((button, at) => (
            <button
              key={button.text}
              type="button"
              class={at === 0 ? "button" : "button second"}
              onClick={button.onClick}
            >
              {button.text}
            </button>
          ))}
        </div>
      </div>
    </dialog>
  );
}
