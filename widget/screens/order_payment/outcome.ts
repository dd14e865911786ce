/** How the payment ends: on the success screen or the failure screen, above this page. */
import { signal } from "@preact/signals";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { belongingsSorted } from "../../script/customer/pageOwner";
import { whileCovered } from "../../script/page/loadingCover";
import { storePayment } from "../../shop/payment/passPayment";
import { amount, placed, secondsLeft } from "./payment";
import { polling } from "./polling";

const { parentId, sourceOfAmount, payDeadline } = placed;

/** The result screens show what is stored. Once paid, nothing is due any more: a new page knows only the stored amount. */
function storeResult(): { Fee: string; newOrderId: string } {
  const Fee = amount.value.value?.account ?? String(app.shared.get("fee") ?? "");
  storePayment({ placed, totalAccount: Fee });
  return { Fee, newOrderId: placed.orderId[0] ?? "" };
}

const bankWindows = ["uni_payment_win", "cmb_payment"];

let succeeded = false;

/** A wallet and the back end may both tell it. */
export function goPaySuccess(): void {
  if (succeeded) return;
  succeeded = true;
  // No way back may lead to paying again. Where this page is the first window, the result takes its place.
  for (const done of [app.window, ...bankWindows, "order_payment_fail_win"]) app.close(done);
  app.open("order_payment_success_win", { ...storeResult(), orderId: parentId });
}

export function goPayFail(): void {
  if (succeeded) return;
  // As the first window this one is named `root`: the failure screen can't close back to it past a bank's window.
  if (app.window === "root") for (const bank of bankWindows) app.close(bank);
  const leftT = secondsLeft.value;
  app.open("order_payment_fail_win", { ...storeResult(), leftT, deadLine: payDeadline, order: parentId });
}

const paidStatus = "2";

/** The question how the payment ended got no answer. The money may have been taken, so it is not asked for again. */
export const outcomeUnknown = signal(false);

async function isPaid(): Promise<boolean | undefined> {
  const query = { orderId: parentId, sourceOfAmount };
  const reply = await newDataRequest(api.checkPayResult, { query, refused: "return" });
  outcomeUnknown.value = !reply;
  return reply?.success ? String(reply.resp[0]) === paidStatus : undefined;
}

/**
 * The system may have thrown this page away while the customer was at a bank or in a wallet. What is stored shows that
 * the payment was begun: it may have come through.
 */
export async function findEarlierPayment(): Promise<void> {
  await belongingsSorted();
  if (app.shared.get("orderId") === parentId && (await isPaid())) goPaySuccess();
}

export const queryPayResult = polling({
  isPaid,
  pause: () => whileCovered(() => new Promise<void>((resolve) => setTimeout(resolve, 2000))),
  paid: goPaySuccess,
  failed: goPayFail,
});
