/*
 * Hands the markup in the window's `retHtml` parameter to the shared bank window, with the names
 * for this payment method.
 */
import { app } from "../../script/app";
import { t } from "../../script/texts/fixed/payment";
import { bankWindow } from "../../shop/payment/bankWindow";

const { retHtml } = app.params("union_payment_win");

bankWindow({
  title: t.union_payment,
  window: "uni_payment_win",
  frame: "union_payment",
  event: "unionPayBack",
  markup: retHtml,
});
