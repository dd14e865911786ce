import * as api from "../../../script/backend/endpoints";
import { t as returns } from "../../../script/texts/ru_RU/see_after_sales_express";
import { t as cancellation } from "../../../script/texts/ru_RU/whole_cancel_order";
import { type CatchUp, submitClaim } from "../submitClaim";

/** Withdraws a return or a refund. The records' own buttons would answer "cancel it?" with "save" and "cancel". */
export function cancelApplication(id: string, after: { done: () => unknown; catchUp: CatchUp }): void {
  submitClaim({
    id,
    ask: {
      title: returns.tip,
      text: returns.confirm_submit_cancel,
      buttons: [cancellation.confirm, cancellation.cancel],
    },
    write: () => ({ to: api.cancelRequestRefund, path: id }),
    ...after,
  });
}
