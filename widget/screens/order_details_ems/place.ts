/** The tap that places the order: leads to whatever is missing, else sends the order as it is shown. */
import type { TempOrder } from "../../records/checkout";
import { app } from "../../script/app";
import { kAPP_CURRENCY } from "../../script/settings";
import { t as question } from "../../script/texts/fixed/cashOrder";
import { t as own } from "../../script/texts/fixed/checkout";
import { t as common } from "../../script/texts/fixed/dialogs";
import { t } from "../../script/texts/ru_RU/order_details_ems";
import { reportPurchase } from "../../shop/analytics/reportPurchase";
import { carrierName } from "../../shop/checkout/carriers/carrierNames";
import { carrierDates } from "../../shop/checkout/carriers/carriers";
import { flashCart, order, stored } from "../../shop/checkout/confirmation/confirmation";
import { leadToFault } from "../../shop/checkout/person/PersonForm";
import { formalOrder, formalOrderInfo, noInvoice, totalAccount } from "../../shop/checkout/placing/formalOrder";
import { onePlacing, type PlacingPage, placeOrders } from "../../shop/checkout/placing/placeOrder";
import { purchase } from "../../shop/checkout/placing/placingKind";
import { courierReactions } from "../../shop/checkout/placing/refusals";
import { giftPlace } from "../../shop/gifts/OrderGifts";
import { passCashOrder, passPayment } from "../../shop/payment/passPayment";
import { ScrollToControl } from "../../ui/fields/ScrollToControl";
import { confirmTick } from "./addressChoice";
import { carrier, deliveryKnown, readAnew } from "./delivery";
import type { Gap } from "./gaps";
import { gifts } from "./giftChoice";
import { tapped } from "./homeAddress";
import { gap, places, tried } from "./marks";
import { recipientSaved } from "./point/pointChoice";
import { checkRecipient, recipientFields } from "./point/recipient";

/**
 * The order of steps matters. The gap depends on delivery and order data, so both waits come
 * before it is read. The cash question comes last, so that it is put only for an order with
 * nothing missing.
 */
export const place = () =>
  onePlacing(async () => {
    await deliveryKnown();
    // A false answer ends the tap before gaps are marked on the page.
    if (!(await stored.settled())) return;
    // Set before the gap is read, so that the section is already marked while the customer is led
    // to it. Nothing here resets it, so later gaps are marked as well.
    tried.value = true;
    const lacks = gap.peek();
    if (lacks) return leadTo(lacks);
    if (!(await recipientSaved())) return;
    // Taken only after the recipient is saved, because that write can change the order.
    const shown = order.peek();
    if (shown?.payMethod === "cash" && !(await confirmCash())) return;
    // If the order was read again while the question was open, the customer has not agreed to this version.
    if (shown && shown === order.peek()) await placeAsShown(shown);
  });

/**
 * Names the gap to the customer, then moves the page to it. Alerts are awaited, so the scroll
 * comes after them; toasts are not, so the page scrolls while the toast is up.
 */
async function leadTo(lacks: Gap): Promise<void> {
  switch (lacks.at) {
    case "tick":
      // An edit may be left to store when no list is open to confirm it in.
      if (tapped.peek()) await app.alert(t.msg_4, t.sure, t.tips);
      else await confirmTick();
      return ScrollToControl(places.address);
    case "address":
      app.toast(t.msg_6, { place: "bottom" });
      return ScrollToControl(places.address);
    // The point choice stands in the same section as the home address, so both gaps scroll to the
    // same id.
    case "point":
      app.toast(t.msg_10, { place: "bottom" });
      return ScrollToControl(places.address);
    // The check is called for its side effect: it marks the faulty field that the next call leads
    // to.
    case "recipient":
      checkRecipient();
      return leadToFault(recipientFields);
    case "gift":
      app.toast(t.msg_7, { ms: 2500, place: "bottom" });
      return ScrollToControl(giftPlace(lacks.offer));
    case "payment":
      await app.alert(own.choose_payment, t.sure);
      return ScrollToControl(places.payment);
    case "carrier":
      await app.alert(own.choose_carrier, own.ok);
      return ScrollToControl(places.carrier);
  }
}

/** Goods paid on delivery can't be tried on or bought in part. The customer must agree to that for every such order. */
async function confirmCash(): Promise<boolean> {
  const shown = order.peek();
  const chosen = carrier.peek();
  // Without an order or a carrier the question can't be filled in. That counts as a refusal, and
  // nothing is sent.
  if (!shown || !chosen) return false;
  const lines = [
    question.payment,
    question.carrier + carrierName(chosen.expressCompany),
    question.dates + carrierDates(chosen, Date.now()),
    question.freight + shown.price.freight + kAPP_CURRENCY,
    question.total + totalAccount([shown]) + kAPP_CURRENCY,
    "·",
    question.no_fitting,
  ];
  // The answer is the index of the tapped button: 0 is the first one, which continues. Cancelling
  // gives 1 and so false.
  return (await app.confirm(lines.join("\n"), [own.continue, common.cancel])) === 0;
}

/**
 * What the shared placing code needs from this screen. In the texts, the keys after the spread win
 * over those of the same name in t.
 */
const page: PlacingPage = {
  kind: purchase("ShipToHome"),
  reactions: courierReactions,
  t: { ...t, title: t.tips, ok: t.sure, leave: t.sure },
  freshen: ["freshCart", "freshDetail"],
  reread: readAnew,
  // One order is placed at a time here, so the pay method of the first stands for the whole
  // payment.
  leadOn(payment) {
    if (payment.orders[0]?.payMethod === "cash") passCashOrder(payment);
    else passPayment(payment, "order_details_ems");
  },
  report: ({ orders, placed }) => reportPurchase(orders, placed.orderId, { speed: "express" }),
};

/**
 * Builds the request from the order it is handed, not from the signal, so that what is sent is the
 * version the customer agreed to. The gifts are read at this moment.
 */
function placeAsShown(shown: TempOrder): Promise<void> {
  const notes = { buyerMessage: t.no_buyer_message, buyerMemo: t.no_buyer_notes, markDesc: t.no_order_remark };
  const orders = [shown];
  const infos = [formalOrderInfo(shown, gifts.peek(), notes)];
  const invoice = { ...noInvoice, invoiceUrl: "" };
  return placeOrders({ orders, body: formalOrder({ orders, infos, invoice, flashCart, now: Date.now() }) }, page);
}
