import { signal } from "@preact/signals";
import { t } from "../../../script/texts/fixed/orderStart";
import { t as fixed } from "../../../script/texts/fixed/product";
import { CancelOrConfirm, Sheet } from "../../../ui/overlays/Sheet";

const waiting = signal<(goOn: boolean) => void>();

/** Shoes can't be paid on delivery when a courier brings them: true when the customer goes on nevertheless. */
export const askShoeNotice = () =>
  new Promise<boolean>((resolve) => {
    waiting.value = resolve;
  });

const answer = (goOn: boolean) => () => {
  waiting.value?.(goOn);
  waiting.value = undefined;
};

export const ShoeNotice = () => (
  <Sheet
    open={waiting.value !== undefined}
    title={fixed.notice}
    onClose={answer(false)}
    foot={
      <CancelOrConfirm
        t={{ cancel: t.cancel, confirm: t.continue }}
        onCancel={answer(false)}
        onConfirm={answer(true)}
      />
    }
  >
    <p>{t.shoes_notice}</p>
  </Sheet>
);
