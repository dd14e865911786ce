/** From the tap on the main button to the payment: one placing at a time, and none after one that came through. */
import { signal } from "@preact/signals";
import type { FormalOrderRefusal, FormalOrderReply, FormalOrderRequest, TempOrder } from "../../records/checkout";
import { app } from "../../script/app";
import { newDataRequest } from "../../script/requests";
import { signedIn } from "../../script/session";
import { t as common } from "../../script/texts/fixed/requests";
import { reportPurchase } from "../analytics/reportPurchase";
import { openMenuService } from "../menu/openMenuService";
import type { Payer } from "../payment/orderPayParams";
import { passCashOrder, passPayment } from "../payment/passPayment";
import { findPlaced } from "./findPlaced";
import { type RefusalTexts, readRefusal } from "./refusals";

export const placing = signal<"open" | "underWay" | "placed">("open");

interface Placing {
  order: TempOrder;
  body: FormalOrderRequest;
  from: Payer;
  t: RefusalTexts & { sure: string; tips: string };
  /** Shows the order as it has become. */
  reread: () => unknown;
}

/** What the back end says of an order that it does not hold any more. */
const gone = "OD_UPDATE_07";

/** Lets one tap place the order; the way back is closed while the back end works, for nobody would hear its answer. */
export async function onePlacing(place: () => Promise<void>): Promise<void> {
  if (placing.peek() !== "open") return;
  placing.value = "underWay";
  app.messages.send("popOpen");
  await place().finally(() => {
    app.messages.send("popClose");
    if (placing.peek() === "underWay") placing.value = "open";
  });
}

export async function placeOrder(what: Placing): Promise<void> {
  const { order, body } = what;
  const request = newDataRequest<FormalOrderReply>("toFormalOrder", { body, refused: "return", quiet: true });
  app.host("gaEvent", {
    event: "checkoutDelivery",
    eventCategory: "checkout",
    eventAction: "checkout - delivery",
    eventLabel: "ShipToHome",
  });
  const reply = await request;
  if (reply?.success && reply.resp[0]) return goOn(what, reply.resp[0]);

  const unheard = reply ? reply.msgCode === gone : signedIn();
  const found = unheard && (await findPlaced(order));
  if (found) return goOn(what, found);
  if (reply) await refuse(what, reply);
  else if (unheard) app.toast(common.request_error);
}

function goOn({ order, body, from }: Placing, placed: FormalOrderReply): void {
  placing.value = "placed";
  app.events.send("freshCart");
  app.events.send("freshDetail");
  const pass = order.payMethod === "cash" ? passCashOrder : passPayment;
  pass({ placed, orders: [order], totalAccount: body.totalAccount, from });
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
