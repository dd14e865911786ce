/**
 * From the tap on the main button to the payment. Only one placing runs at a time, and a page places its orders only
 * once.
 */
import { signal } from "@preact/signals";
import type { FormalOrderRefusal, FormalOrderReply, Placing } from "../../../records/checkout";
import { app } from "../../../script/app";
import { newDataRequest } from "../../../script/backend/requests";
import { stopwatch } from "../../../script/formats";
import { oneAtATime } from "../../../script/oneAtATime";
import { tellChange } from "../../../script/page/changes";
import { whileCovered } from "../../../script/page/loadingCover";
import { signedIn } from "../../../script/session";
import { kAPP_AREA_VERSION } from "../../../script/settings";
import { t as own } from "../../../script/texts/fixed/checkout";
import { t as common } from "../../../script/texts/fixed/requests";
import { withoutWayBack } from "../../../script/withoutWayBack";
import { retryUntilKnown } from "../../../ui/loading/retryUntilKnown";
import { openMenuService } from "../../menu/openMenuService";
import { nextScreenOpens } from "../../payment/nextScreenOpens";
import { openOrders } from "../../payment/openOrders";
import type { PlacedOrders } from "../../payment/passPayment";
import { readPlaced } from "./findPlaced";
import { beginTry, loseTry, lostTry, outcomeOf, type Try, untilListed } from "./lostTry";
import type { PlacingKind } from "./placingKind";
import { type Reactions, type RefusalTexts, readRefusal } from "./refusals";
import { stillDue } from "./stillDue";

interface PlacingTexts extends RefusalTexts {
  /** The title of every alert. */
  title: string;
  ok: string;
  /** The button of an alert that leads back. */
  leave: string;
}

/** How one page places its orders. */
export interface PlacingPage {
  kind: PlacingKind;
  reactions: Reactions;
  t: PlacingTexts;
  /** Events that make the pages beneath reload when a refusal leads back to them. */
  freshen: ("freshCart" | "freshDetail")[];
  /** Reads the orders again, after a refusal that says they have changed. */
  reread(): unknown;
  /** Opens the payment or the result. Called again if the customer comes back and taps the button once more. */
  leadOn(payment: PlacedOrders): void;
  /** Tells the host's analytics, once. */
  report?(payment: PlacedOrders): void;
}

/** `barred`: this customer may not order. */
export const placing = signal<"not yet" | "underWay" | "done" | "barred">("not yet");

/** The refusal for a temporary order that no longer exists, perhaps because an earlier try has placed it. */
const gone = "OD_UPDATE_07";

/** Set once the orders are placed: opens their payment or result again. False when it could not. */
let goOn: (() => Promise<boolean>) | undefined;

/**
 * Runs `place` for a tap on the main button, and ignores further taps until it has ended. Once the orders are placed, a
 * tap opens their payment or result again instead.
 */
export const onePlacing = oneAtATime(async (place: () => Promise<void>) => {
  if (!goOn) await place();
  else if (!(await goOn())) return;
  if (goOn) await nextScreenOpens();
});

export async function placeOrders(what: Placing, page: PlacingPage): Promise<void> {
  const { placed, found = false, refused } = await underWay(() => ask(what, page));
  // An earlier try may have placed them without the latest changes.
  const changed = placed?.orders.some((order, at) => order !== what.orders[at]) ?? false;
  if (placed) await finish(placed, page, { found, changed });
  else if (refused) await refuse(refused, page);
}

async function underWay(work: () => Promise<Answer>): Promise<Answer> {
  placing.value = "underWay";
  try {
    return await work();
  } finally {
    placing.value = "not yet";
  }
}

interface Answer {
  placed?: PlacedOrders | undefined;
  /** There was no answer to the request: the orders were found among the customer's. */
  found?: true;
  refused?: FormalOrderRefusal | undefined;
}

const paymentOf = ({ orders, body }: Placing, placed: FormalOrderReply): PlacedOrders => ({
  placed,
  orders,
  totalAccount: body.totalAccount,
});

/** Sends the request. The result is empty when nothing was placed for want of an answer: the customer may try again. */
async function ask(what: Placing, { kind }: PlacingPage): Promise<Answer> {
  const earlier = await lostTry(what);
  if (earlier) await whileCovered(() => untilListed(earlier));
  const late = earlier && (await lookUp(earlier, kind));
  if (late) return { placed: late, found: true };

  const sent = beginTry(what);
  const reply = await withoutWayBack(() => {
    const request = newDataRequest(kind.endpoint, { body: what.body, refused: "return", quiet: true });
    kind.sent?.();
    return request;
  });
  const placed = reply?.success ? readPlaced(reply.resp[0]) : undefined;
  if (placed) return { placed: paymentOf(what, placed) };

  const refused = reply?.success === false ? reply : undefined;
  if (refused ? refused.msgCode !== gone : !signedIn()) return { refused };
  const found = await lookUp(refused ? (earlier ?? sent) : loseTry(sent), kind);
  if (found) return { placed: found, found: true };
  if (!refused) app.toast(common.request_error);
  return { refused };
}

/** The customer may leave meanwhile: the pages beneath then read what the back end has made of the placing. */
async function lookUp(sent: Try, kind: PlacingKind): Promise<PlacedOrders | undefined> {
  tellChange("cart");
  tellChange("orders");
  const { what, elapsed, paidBefore } = sent;
  const { creationTime } = what.body;
  const find = async () => {
    const tried = { msAgo: elapsed(), creationTime, paidBefore };
    return outcomeOf(sent, await whileCovered(() => kind.find(what.orders, tried)));
  };
  const outcome = await (sent.unanswered ? retryUntilKnown(find, own.maybe_placed) : find());
  return typeof outcome === "object" ? paymentOf(what, outcome.placed) : undefined;
}

async function finish(
  payment: PlacedOrders,
  page: PlacingPage,
  how: { found: boolean; changed: boolean },
): Promise<void> {
  placing.value = "done";
  tellChange("orders");
  page.kind.placed?.();
  const ownEdition = kAPP_AREA_VERSION === "1";
  // An order paid on delivery has no time limit for paying, which the payment page would show as "cancelled".
  const atTheDoor = payment.orders.every(({ payMethod }) => payMethod === "cash");
  const usual = ownEdition || atTheDoor ? page.leadOn : askHowToPay;
  // The order list shows what was ordered, and what is left to pay.
  const leadOn = how.changed ? openOrders : usual;
  const elapsed = stopwatch();
  goOn = async () => {
    const due = atTheDoor || (await stillDue(payment.placed.orderId));
    if (due) leadOn(later(payment, elapsed()));
    else if (due === false) openOrders();
    return due !== undefined;
  };
  if (how.found) await goOn();
  else leadOn(payment);
  if (ownEdition) page.report?.(payment);
}

/** Takes the time since the placing off the time that is left to pay. */
function later(payment: PlacedOrders, ms: number): PlacedOrders {
  const { placed } = payment;
  return { ...payment, placed: { ...placed, payIntervalMills: Math.max(0, placed.payIntervalMills - ms) } };
}

/** In the other edition (`SHOP_AREA_VERSION=0`) the module takes the payment on a page of its own, not the host. */
function askHowToPay({ placed, orders }: PlacedOrders): void {
  const hasPickUpPro = orders.some(({ distribution }) => distribution === "PICKUP");
  app.open("order_payment_win", { formalOrder: [placed], hasPickUpPro, userId: orders.at(-1)?.userId ?? "" });
}

async function refuse(refusal: FormalOrderRefusal, { reactions, t, freshen, reread }: PlacingPage): Promise<void> {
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
