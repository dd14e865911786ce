/** The exchange that is shown, and what the customer does with it. */

import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { t as requests } from "../../script/texts/fixed/requests";
import { t } from "../../script/texts/ru_RU/see_after_sales_exchange_goods";
import { recordReading } from "../../shop/aftersales/record/recordReading";
import { trackingForm } from "../../shop/aftersales/record/TrackingForm";
import { submitClaim } from "../../shop/aftersales/submitClaim";
import { submitQuestion } from "../../shop/aftersales/submitQuestion";
import { readExchange } from "./exchange";

/**
 * The exchange's id, used for reading the record as well as for both writes.
 */
const { id } = app.params("see_after_sales_exchange_goods_win");

/** What has been done is told once the record shows it. */
let news = "";

/**
 * Gives undefined both without a reply and for an empty one; only the empty one is told here by a
 * toast.
 */
async function loadExchange() {
  const reply = await newDataRequest(api.querySwapOrderDetailsByReplaceId, { path: id, overlay: "none" });
  if (!reply) return undefined;
  if (reply.resp.length === 0) return void app.toast(requests.request_error);
  // Stands after the checks above, so the message survives a read that failed and is told with the
  // next one that succeeds. Emptying it then keeps later reads from repeating it.
  if (news) app.toast(news);
  news = "";
  return readExchange(reply.resp);
}

/**
 * The last argument boils a record down to a text that changes when the way back gets another
 * status or tracking number. Reporting a parcel, for instance, adds the number to it.
 */
export const record = recordReading(id, loadExchange, ({ back }) => back.b_status + back.b_logisticsNumber);

/** What follows a write; `text` tells of its success. */
const afterwards = (text: string) => ({
  // The message is set before the read starts, since `loadExchange` looks for it when the reply is
  // in.
  done() {
    news = text;
    record.read();
  },
  catchUp: record.catchUp,
});

/**
 * Each call makes a separate form, so the caller has to hold on to the one it shows.
 */
export const newTrackingForm = () =>
  trackingForm({
    id,
    codeType: "RP",
    prompt: t.select_logistics_company,
    carriers: [t.sf, t.kerryExpress, t.hkPost, t.other],
    longest: 30,
    t,
    ...afterwards(t.submit_express_info_success),
  });

/**
 * Takes the same path after success as the tracking form: the message is kept and the record is
 * read again.
 */
export function cancelExchange(): void {
  submitClaim({
    id,
    ask: submitQuestion(t),
    write: () => ({ to: api.cannelReplaceApplication, path: id }),
    ...afterwards(t.cancel_apply_success),
  });
}
