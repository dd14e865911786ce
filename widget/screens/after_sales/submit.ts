/** The button at the foot of a tab: check, ask, send, and show the new record. */
import type { RefundInfo } from "../../records/aftersales";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { submitForm } from "../../script/submitForm";
import { dataTrans } from "../../script/texts/dataTrans";
import { t } from "../../script/texts/ru_RU/after_sales";
import type { ClaimKind } from "../../shop/aftersales/claimKind";
import { mainWarehouse } from "../../shop/aftersales/mainWarehouse";
import { submitQuestion } from "../../shop/aftersales/submitQuestion";
import { type Application, refundBody, returnBody } from "./bodies";
import { checkAgain, params } from "./line";
import { checkPayeeDetails, collectPayeeDetails } from "./payee/payee";
import { mark, payees } from "./payee/payees";
import { residentialAddress } from "./payee/residence";
import type { Tab } from "./tab";

/** An application has been taken, and the line has not been read since. */
let filed = false;

app.events.on("afterSalesDetailsBack", () => {
  if (filed) checkAgain();
  filed = false;
});

/** The form is long: what a message is about comes into view with it. */
function about(id: string, message: string | false | undefined): string | false | undefined {
  if (message) document.getElementById(id)?.scrollIntoView({ block: "center" });
  return message;
}

function quantityFault(tab: Tab): string | undefined {
  switch (tab.asked()) {
    case "empty":
      return t.input_return_num;
    case "none":
      return t.return_num_is_zero;
    case "tooMany":
      return dataTrans(t.return_num_can_not_bigger_than, { num: tab.max.value });
    default:
      return undefined;
  }
}

function payeeFault({ kind }: Tab) {
  const fault = checkPayeeDetails(payees[kind].payee.value);
  if (!fault) return undefined;
  mark(payees[kind], fault.field, fault.message);
  return about(fault.field, fault.message);
}

function checksOf(tab: Tab, line: RefundInfo) {
  const reason = (message: string) => () => about("reason", !tab.reason.value && message);
  const amount = () => about("quantity", !tab.amount.value && t.input_refund_money);
  const payee = () => line.payMethod === "cash" && payeeFault(tab);
  const photos = () => about("photos", !tab.photos.ready.value && t.need_upload_picture_btn);
  if (tab.kind === "refund") {
    const something = () => Number(tab.amount.value) === 0 && t.no_product_can_refund;
    return [photos, reason(t.select_refund_reason), amount, something, payee];
  }
  const quantity = () => about("quantity", quantityFault(tab));
  const warehouse = () => !mainWarehouse(line) && t.select_address;
  return [reason(t.select_return_reason), quantity, amount, payee, warehouse, photos];
}

async function send(tab: Tab, line: RefundInfo) {
  const reason = tab.reason.value;
  const warehouse = mainWarehouse(line);
  if (!reason) return undefined;
  const application: Application = {
    orderId: params.orderNum,
    detailId: params.detailId,
    line,
    reason,
    amount: tab.amount.value,
    comment: tab.comment.value,
    paths: tab.photos.paths.value,
    payee: collectPayeeDetails(payees[tab.kind].payee.value, residentialAddress.value),
  };
  if (tab.kind === "refund") return newDataRequest(api.refunds, { body: refundBody(application), resp: "optional" });
  const body = warehouse && returnBody(application, tab.quantity.value, warehouse);
  return body && newDataRequest(api.shippingRefunds, { body, resp: "optional" });
}

function showRecord(kind: ClaimKind, id: string): void {
  filed = true;
  if (kind === "return") {
    const returnSuccessInfo = t.Refund_submitted_successfully;
    app.open("see_after_sales_express_win", { id, refundType: t.salse_return, returnSuccessInfo });
  } else {
    const refundSuccessInfo = t.Refund_application_successfully;
    app.open("see_after_sales_only_refund_win", { id, refundType: t.refund, refundSuccessInfo });
  }
}

export function submitApplication(tab: Tab, line: RefundInfo): void {
  if (filed) return;
  // A tap on a button doesn't take the focus from the quantity field on every device. A refund has no check for a
  // wrong quantity: put right only when the question opens, it would change the amount behind the customer's back.
  if (tab.kind === "refund") tab.leaveQuantity();
  else tab.count();
  submitForm({
    checks: checksOf(tab, line),
    place: "bottom",
    ask: submitQuestion(t),
    send: () => send(tab, line),
    done({ resp }) {
      app.events.send("refresh", { searchCriteria: params.searchCriteria, pageNum: params.pageNum });
      const { refundId } = filled({ refundId: "" }, resp[0]);
      if (refundId) return showRecord(tab.kind, refundId);
      // Taken, but the reply names no record to show.
      app.toast(t.Refund_submitted_successfully);
      checkAgain();
    },
  });
}
