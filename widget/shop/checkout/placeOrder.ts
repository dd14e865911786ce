/** From the tap on the main button to the payment: one placing at a time, and none after one that came through. */
import type { FormalOrderRefusal, FormalOrderReply, FormalOrderRequest, TempOrder } from "../../records/checkout";
import { app } from "../../script/app";
import * as api from "../../script/endpoints";
import { newDataRequest } from "../../script/requests";
import { signedIn } from "../../script/session";
import { t as common } from "../../script/texts/fixed/requests";
import { reportPurchase } from "../analytics/reportPurchase";
import { openMenuService } from "../menu/openMenuService";
import type { Payer } from "../payment/orderPayParams";
import { passCashOrder, passPayment } from "../payment/passPayment";
import { placing } from "./confirmation";
import { findPlaced } from "./findPlaced";
import { type RefusalTexts, readRefusal } from "./refusals";

export interface PlacingTexts extends RefusalTexts {
  sure: string;
  tips: string;
}

interface Placing {
  order: TempOrder;
  body: FormalOrderRequest;
  from: Payer;
  t: PlacingTexts;
  /** Shows the order as it has become. */
  reread: () => unknown;
}

/** What the back end says of an order that it does not hold any more. */
const gone = "OD_UPDATE_07";

let tapped = false;
/** Leads on from the order that this page has placed. */
let goOn: (() => void) | undefined;

/**
 * One tap at a time, with all its questions to the customer. Who comes back after the order was placed is led on from it
 * again: to its payment, or to its result.
 */
export async function onePlacing(place: () => Promise<void>): Promise<void> {
  if (tapped) return;
  tapped = true;
  try {
    await (goOn ?? place)();
    if (goOn) await covered();
  } finally {
    tapped = false;
  }
}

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

/** There is no way back while the back end works: nobody would hear its answer. */
export async function placeOrder(what: Placing): Promise<void> {
  placing.value = "underWay";
  app.messages.send("popOpen");
  const answer = await ask(what);
  app.messages.send("popClose");
  placing.value = answer.placed ? "done" : "not yet";
  if (answer.placed) finish(what, answer.placed);
  else if (answer.refused) await refuse(what, answer.refused);
}

interface Answer {
  placed?: FormalOrderReply;
  refused?: FormalOrderRefusal;
}

/** Neither one nor the other when there was no answer: the customer has been told, and may try again. */
async function ask({ order, body }: Placing): Promise<Answer> {
  const request = newDataRequest<FormalOrderReply>(api.toFormalOrder, { body, refused: "return", quiet: true });
  app.host("gaEvent", {
    event: "checkoutDelivery",
    eventCategory: "checkout",
    eventAction: "checkout - delivery",
    eventLabel: "ShipToHome",
  });
  const reply = await request;
  if (reply?.success && reply.resp[0]) return { placed: reply.resp[0] };

  const unheard = reply ? reply.msgCode === gone : signedIn();
  const found = unheard && (await findPlaced(order));
  if (found) return { placed: found };
  if (!reply && unheard) app.toast(common.request_error);
  return reply ? { refused: reply } : {};
}

function finish({ order, body, from }: Placing, placed: FormalOrderReply): void {
  app.events.send("freshCart");
  app.events.send("freshDetail");
  const pass = order.payMethod === "cash" ? passCashOrder : passPayment;
  goOn = () => pass({ placed, orders: [order], totalAccount: body.totalAccount, from });
  goOn();
  reportPurchase(order, placed.orderId, { speed: "express" });
}

async function refuse({ t, reread }: Placing, refusal: FormalOrderRefusal): Promise<void> {
  const { text, after } = readRefusal(refusal, t);
  if (!after) return app.toast(text);
  await app.alert(text, t.sure, t.tips);
  switch (after) {
    case "reread":
      await reread();
      break;
    case "leave":
      app.close();
      app.events.send("freshCart");
      app.events.send("freshDetail");
      break;
    case "close":
      app.close();
      break;
    case "help":
      openMenuService();
  }
}
