/** What is to pay, and how long there is time for it. */
import { signal } from "@preact/signals";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { stopwatch } from "../../script/formats";
import { blankReply } from "../../shop/checkout/placing/findPlaced";
import { reading } from "../../ui/loading/reading";
import { amountDue } from "./amountDue";

const params = app.params("order_payment_win");
const { fullname, orderId, orderArray = [], formalOrder } = params;

export const placed = filled(
  blankReply,
  fullname ? { ...params, parentId: orderId, orderId: [orderArray].flat() } : formalOrder?.[0],
);
export const hasPickUp = params.hasPickUpPro === true;

export const amount = reading(async () => {
  const reply = await newDataRequest(api.queryForOrdersPrice, { body: placed.orderId, overlay: "none" });
  return reply && amountDue(reply.resp[0]);
});

/** 0 when the time is over, which is a second before the back end thinks so. */
export const secondsLeft = signal(0);

const second = 1000;
const elapsed = stopwatch();

/** By the time that has passed, not by ticks: timers rest while the customer is in a wallet's app. */
function countDown(): void {
  const passed = elapsed();
  secondsLeft.value = Math.max(0, Math.floor(placed.payIntervalMills / second) - 1 - Math.floor(passed / second));
  if (secondsLeft.value > 0) setTimeout(countDown, Math.ceil(second - (passed % second)));
}
countDown();
