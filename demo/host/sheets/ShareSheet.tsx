/*
 * Shows what is to be shared and reports through `onEnd` whether it was done. Closing the sheet
 * counts as not done.
 */
import type { HostRequests } from "../../../widget/script/contracts/hostRequests";
import { Sheet } from "./Sheet";

interface ShareProps {
  shared: HostRequests["goShare"];
  onEnd: (done: boolean) => void;
}

export function ShareSheet({ shared, onEnd }: ShareProps) {
  // The answer waits for the clipboard: a refused write ends the sheet with `false`, not with an
  // error.
  const copy = () =>
    navigator.clipboard.writeText(shared.shareURL).then(
      () => onEnd(true),
      () => onEnd(false),
    );
  return (
    <Sheet title="Поделиться" onClose={() => onEnd(false)}>
      <div class="shared">
        <img src={shared.shareImg} alt="" width="64" height="64" />
        <p>{shared.shareFullName}</p>
      </div>
      <button type="button" class="row" onClick={() => onEnd(true)}>
        Отправить сообщением
      </button>
      <button type="button" class="row" onClick={copy}>
        Скопировать ссылку
      </button>
    </Sheet>
  );
}
