/** The exchange that is shown, and what the customer does with it. */
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { submitForm } from "../../script/submitForm";
import { t as requests } from "../../script/texts/fixed/requests";
import { t } from "../../script/texts/ru_RU/see_after_sales_exchange_goods";
import { trackingForm } from "../../shop/aftersales/record/TrackingForm";
import { submitQuestion } from "../../shop/aftersales/submitQuestion";
import { reading } from "../../ui/loading/reading";
import { readExchange } from "./exchange";

const { id } = app.params("see_after_sales_exchange_goods_win");

/** What has been done is told once the record shows it. */
let news = "";

export const record = reading(async () => {
  const reply = await newDataRequest(api.querySwapOrderDetailsByReplaceId, { path: id, overlay: "none" });
  if (!reply) return undefined;
  if (reply.resp.length === 0) return void app.toast(requests.request_error);
  if (news) app.toast(news);
  news = "";
  return readExchange(reply.resp);
});

const reloadWith = (text: string) => () => {
  news = text;
  record.read();
};

export const newTrackingForm = () =>
  trackingForm({
    id,
    codeType: "RP",
    prompt: t.select_logistics_company,
    carriers: [t.sf, t.kerryExpress, t.hkPost, t.other],
    longest: 30,
    t,
    done: reloadWith(t.submit_express_info_success),
  });

export function cancelExchange(): void {
  submitForm({
    ask: submitQuestion(t),
    send: () => newDataRequest(api.cannelReplaceApplication, { path: id, resp: "optional" }),
    done: reloadWith(t.cancel_apply_success),
  });
}
