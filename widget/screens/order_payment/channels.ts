/** The ways to pay that this customer has, and the one chosen. */
import { signal } from "@preact/signals";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { readUser } from "../../shop/account/user";
import { reading } from "../../ui/loading/reading";
import { type Channel, channelOffer } from "./channelOffer";
import { amount } from "./payment";

/**
 * Undefined until a channel is preselected or tapped; `confirmPay` then only asks for a choice.
 */
export const chosen = signal<Channel>();
export const hasApplePay = signal(false);

/**
 * Runs without being awaited, so the other channels don't wait for the device's answer.
 */
async function offerApplePay(): Promise<void> {
  hasApplePay.value = await app.wallets.canApplePay();
}

async function readChannels() {
  const user = await readUser();
  if (!user) return undefined;
  const { userId } = user;
  const reply = await newDataRequest(api.queryPaymentChannel, { path: userId, overlay: "none" });
  // An empty reply counts as no answer, not as an empty offer.
  if (!reply?.resp.length) return undefined;
  const { offered, preselected } = channelOffer(reply.resp);
  // Each new reading replaces the customer's own tap too, even with undefined.
  chosen.value = preselected;
  if (app.device.system === "ios" && offered.includes("unionpay")) offerApplePay();
  // The user id is kept with the offer because `vorn` sends it along with the payment.
  return { userId, offered };
}

export const channels = reading(readChannels, { along: amount });
