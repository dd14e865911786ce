/*
 * Copies a value to the clipboard, by tapping the value itself or a button beside it.
 */
import { app } from "../../../script/app";
import { t } from "../../../script/texts/fixed/orders";

async function toCopy(text: string): Promise<void> {
  // The toast depends on the result of copying, so a failed copy is not announced as done.
  if (await app.copy(text)) app.toast(t.copied);
}

/** A value that a tap copies. */
export const Copyable = ({ text, shown = text }: { text: string; shown?: string }) =>
  text ? (
    <button type="button" class="copyable" onClick={() => toCopy(text)}>
      {shown}
    </button>
  ) : null;

/**
 * Unlike the value above, this button is drawn for an empty text too, so the caller decides
 * whether it appears.
 */
export const CopyButton = ({ text }: { text: string }) => (
  <button type="button" class="link beside-value" onClick={() => toCopy(text)}>
    {t.copy}
  </button>
);
