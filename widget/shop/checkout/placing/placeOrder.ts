/** From the tap on the main button to the payment: one placing at a time, and none after one that came through. */
import { signal } from "@preact/signals";
import type { FormalOrderRefusal, FormalOrderReply, FormalOrderRequest, TempOrder } from "../../../records/checkout";
import { app } from "../../../script/app";
import { newDataRequest } from "../../../script/backend/requests";
import { oneAtATime } from "../../../script/oneAtATime";
import { signedIn } from "../../../script/session";
import { kAPP_AREA_VERSION } from "../../../script/settings";
import { t as common } from "../../../script/texts/fixed/requests";
import { withoutWayBack } from "../../../script/withoutWayBack";
import { openMenuService } from "../../menu/openMenuService";
import type { PlacedOrders } from "../../payment/passPayment";
import { readPlaced } from "./findPlaced";
import type { Placement } from "./placement";
import { type Reactions, type RefusalTexts, readRefusal } from "./refusals";

interface PlacingTexts extends RefusalTexts {
  /** Of every alert. */
  title: string;
  ok: string;
  /** The button of an alert that leads back. */
  leave: string;
}

/** How one page places its orders. */
export interface Placer {
  placement: Placement;
  reactions: Reactions;
  t: PlacingTexts;
  /** The pages beneath that must start afresh when a refusal leads back to them. */
  freshen: ("freshCart" | "freshDetail")[];
  /** Shows the orders as they have become. */
  reread(): unknown;
  /** To the payment or the result; again for whoever comes back from there. */
  leadOn(payment: PlacedOrders): void;
  /** Tells the host's analytics, once. */
  report?(payment: PlacedOrders): void;
}

interface Placing {
  orders: readonly TempOrder[];
  body: FormalOrderRequest;
}

/** `barred`: this customer may not order. */
export const placing = signal<"not yet" | "underWay" | "done" | "barred">("not yet");

/** What the back end says of an order that it does not hold any more. */
const gone = "OD_UPDATE_07";

/** Leads on from the order that this page has placed. */
let goOn: (() => void) | undefined;

/**
 * One tap at a time, with all its questions to the customer. Who comes back after the order was placed is led on from it
 * again: to its payment, or to its result.
 */
export const onePlacing = oneAtATime(async (place: () => Promise<void>) => {
  await (goOn ?? place)();
  if (goOn) await covered();
});

/** What comes next takes a moment to cover this page, and a second tap must not call it twice. Who is back may tap. */
function covered(): Promise<void> {
  return new Promise((resolve) => {
    const off = app.on("appear", end);
    const timer = setTimeout(end, 1000);
    function end(): void {
      off();
      clearTimeout(timer);
      resolve();
    }
  });
}

export async function placeOrders(what: Placing, placer: Placer): Promise<void> {
  const { placed, refused } = await underWay(() => ask(what, placer));
  if (placed) finish({ placed, orders: what.orders, totalAccount: what.body.totalAccount }, placer);
  else if (refused) await refuse(refused, placer);
}

async function underWay(work: () => Promise<Answer>): Promise<Answer> {
  placing.value = "underWay";
  try {
    return await withoutWayBack(work);
  } finally {
    placing.value = "not yet";
  }
}

interface Answer {
  placed?: FormalOrderReply;
  refused?: FormalOrderRefusal;
}

/** Neither one nor the other when there was no answer: the customer has been told, and may try again. */
async function ask({ orders, body }: Placing, { placement }: Placer): Promise<Answer> {
  const request = newDataRequest(placement.endpoint, { body, refused: "return", quiet: true });
  placement.sent?.();
  const reply = await request;
  const placed = reply?.success ? readPlaced(reply.resp[0]) : undefined;
  if (placed) return { placed };

  const refused = reply?.success === false ? reply : undefined;
  const unheard = refused ? refused.msgCode === gone : signedIn();
  const found = unheard && (await placement.find(orders));
  if (found) return { placed: found };
  if (!refused && unheard) app.toast(common.request_error);
  return { refused };
}

function finish(payment: PlacedOrders, placer: Placer): void {
  placing.value = "done";
  placer.placement.placed?.();
  const ownEdition = kAPP_AREA_VERSION === "1";
  // What is paid at the door has no time to pay, which the payment page would tell as a cancelled order.
  const atTheDoor = payment.orders.every(({ payMethod }) => payMethod === "cash");
  const leadOn = ownEdition || atTheDoor ? placer.leadOn : askHowToPay;
  const placedAt = Date.now();
  goOn = () => leadOn(later(payment, Date.now() - placedAt));
  leadOn(payment);
  if (ownEdition) placer.report?.(payment);
}

/** The time to pay runs from the placing, not from each visit to the payment. */
function later(payment: PlacedOrders, ms: number): PlacedOrders {
  const { placed } = payment;
  return { ...payment, placed: { ...placed, payIntervalMills: Math.max(0, placed.payIntervalMills - ms) } };
}

/** The other edition takes the payment itself. */
function askHowToPay({ placed, orders }: PlacedOrders): void {
  const hasPickUpPro = orders.some(({ distribution }) => distribution === "PICKUP");
  app.open("order_payment_win", { formalOrder: [placed], hasPickUpPro, userId: orders.at(-1)?.userId ?? "" });
}

async function refuse(refusal: FormalOrderRefusal, { reactions, t, freshen, reread }: Placer): Promise<void> {
  const { text, after } = readRefusal(refusal, reactions, t);
  if (!after) return app.toast(text);
  if (after === "bar") {
    placing.value = "barred";
    return;
  }
  await app.alert(text, after === "leave" ? t.leave : t.ok, t.title);
  switch (after) {
    case "reread":
      await reread();
      break;
    case "leave":
      app.close();
      for (const event of freshen) app.events.send(event);
      break;
    case "close":
      app.close();
      break;
    case "help":
      openMenuService();
  }
}
