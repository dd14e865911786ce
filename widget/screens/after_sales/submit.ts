/** The button at the foot of a tab: check, ask, send, and show the new record. */

import type { RefundInfo } from "../../records/aftersales";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { t } from "../../script/texts/ru_RU/after_sales";
import type { ClaimKind } from "../../shop/aftersales/claimKind";
import { mainWarehouse } from "../../shop/aftersales/mainWarehouse";
import { submitClaim, type Write } from "../../shop/aftersales/submitClaim";
import { submitQuestion } from "../../shop/aftersales/submitQuestion";
import { leaveField } from "../../ui/fields/leaveField";
import { type Application, refundBody, returnBody } from "./bodies";
import { findFiled } from "./findFiled";
import { checkAgain, params } from "./line";
import { checkPayeeDetails, collectPayeeDetails } from "./payee/payee";
import { mark, payees } from "./payee/payees";
import { residentialAddress } from "./payee/residence";
import type { Tab } from "./tab";

/** An application has been taken, and the line has not been read since. */
let filed = false;

// Comes whenever the window appears. Only after a filed claim is the line read again; otherwise
// the half-filled form stays as it is. Clearing the flag lets submitApplication work once more.
app.events.on("afterSalesDetailsBack", () => {
  if (filed) checkAgain();
  filed = false;
});

const bringIntoView = (id: string) => document.getElementById(id)?.scrollIntoView({ block: "center" });

/** The form is long: what a message is about comes into view with it. */
function about(id: string, message: string | false | undefined): string | false | undefined {
  if (message) bringIntoView(id);
  return message;
}

/**
 * The message is used twice: `mark` puts it below the field, and the return value hands it to the
 * check. The field's name is also its id, so `about` can scroll to it.
 */
function payeeFault({ kind }: Tab) {
  const fault = checkPayeeDetails(payees[kind].payee.value);
  if (!fault) return undefined;
  mark(payees[kind], fault.field, fault.message);
  return about(fault.field, fault.message);
}

/**
 * The checks are functions, so they read the tab and scroll only when called. Their order decides
 * which message comes first, and it differs by kind: photos lead for a refund and come last for a
 * return.
 */
function checksOf(tab: Tab, line: RefundInfo) {
  const reason = (message: string) => () => about("reason", !tab.reason.value && message);
  const amount = () => about("quantity", !tab.amount.value && t.input_refund_money);
  // Only an order paid at the door has payee fields to check.
  const payee = () => line.payMethod === "cash" && payeeFault(tab);
  const photos = () => about("photos", !tab.photos.ready.value && t.need_upload_picture_btn);
  if (tab.kind === "refund") {
    // Must follow `amount`, because Number("") is 0 too: an empty amount would otherwise get this
    // message instead of its own.
    const something = () => Number(tab.amount.value) === 0 && t.no_product_can_refund;
    return [photos, reason(t.select_refund_reason), amount, something, payee];
  }
  const quantity = () => about("quantity", tab.asked() === "empty" && t.input_return_num);
  const warehouse = () => !mainWarehouse(line) && t.select_address;
  return [reason(t.select_return_reason), quantity, amount, payee, warehouse, photos];
}

/**
 * Gathers the application from the signals as they are when it is called. Without a reason there
 * is nothing to send, and a return also needs a warehouse; checksOf asks for both beforehand.
 */
function write(tab: Tab, line: RefundInfo): Write | undefined {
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
  // Decided before the warehouse is looked at, as a refund goes through without one.
  if (tab.kind === "refund") return { to: api.refunds, body: refundBody(application) };
  return warehouse && { to: api.shippingRefunds, body: returnBody(application, tab.quantity.value, warehouse) };
}

function showRecord(kind: ClaimKind, id: string): void {
  // Set before the record opens, so that the next appearance of this window finds it and reads the
  // line again.
  filed = true;
  if (kind === "return") {
    const returnSuccessInfo = t.Refund_submitted_successfully;
    app.open("see_after_sales_express_win", { id, refundType: t.salse_return, returnSuccessInfo });
  } else {
    const refundSuccessInfo = t.Refund_application_successfully;
    app.open("see_after_sales_only_refund_win", { id, refundType: t.refund, refundSuccessInfo });
  }
}

/**
 * Both ways to a filed claim end here, the plain answer and the one found by `catchUp`. The event
 * carries the search and page from this window's parameters.
 */
function showFiled(kind: ClaimKind, id: string): void {
  app.events.send("refresh", { searchCriteria: params.searchCriteria, pageNum: params.pageNum });
  if (id) showRecord(kind, id);
  else {
    // Taken, but there is no record to show.
    app.toast(t.Refund_submitted_successfully);
    // No other window opens here to come back from, so the line is read again at once and `filed`
    // stays false.
    checkAgain();
  }
}

export function submitApplication(tab: Tab, line: RefundInfo): void {
  // Between showing the record and coming back, the form still holds the old claim; this keeps a
  // second tap from sending it again.
  if (filed) return;
  const corrected = tab.leaveQuantity();
  leaveField();
  // The amount has changed with the quantity: the customer must see both before she is asked.
  if (corrected) {
    bringIntoView("quantity");
    return;
  }
  submitClaim({
    checks: checksOf(tab, line),
    place: "bottom",
    ask: submitQuestion(t),
    write: () => write(tab, line),
    done: (reply) => showFiled(tab.kind, filled({ refundId: "" }, reply).refundId),
    async catchUp() {
      const id = await findFiled(tab.kind);
      // Tested by type, since "" also means that the claim was taken. False (no claim) and
      // undefined (could not be read) are passed on unchanged, so that submitClaim can tell them
      // apart.
      if (typeof id !== "string") return id;
      showFiled(tab.kind, id);
      return true;
    },
  });
}
