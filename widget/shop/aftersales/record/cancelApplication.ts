import * as api from "../../../script/backend/endpoints";
import { newDataRequest } from "../../../script/backend/requests";
import { submitForm } from "../../../script/submitForm";
import { t as returns } from "../../../script/texts/ru_RU/see_after_sales_express";

interface Cancellation {
  t: { confirm: string; cancel: string };
  /** The customer said yes: from here on the record may have changed, whatever the reply. */
  onConfirmed?: () => void;
  done: () => unknown;
}

/** Withdraws a return or a refund. Only the group of returns has a question that speaks of withdrawing. */
export function cancelApplication(refundId: string, { t, onConfirmed, done }: Cancellation): void {
  submitForm({
    ask: { title: returns.tip, text: returns.confirm_submit_cancel, buttons: [t.confirm, t.cancel] },
    send() {
      onConfirmed?.();
      return newDataRequest(api.cancelRequestRefund, { path: refundId, resp: "optional" });
    },
    done,
  });
}
