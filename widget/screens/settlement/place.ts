/** The tap that places all orders: leads to whatever is missing, else sends them in one request. */
import { computed, signal } from "@preact/signals";
import { app } from "../../script/app";
import { t as own } from "../../script/texts/fixed/checkout";
import { t } from "../../script/texts/ru_RU/settlement";
import { reportPurchase } from "../../shop/analytics/reportPurchase";
import { formalOrder, formalOrderInfo, noNotes } from "../../shop/checkout/placing/formalOrder";
import { onePlacing, type PlacingPage, placeOrders } from "../../shop/checkout/placing/placeOrder";
import { purchase } from "../../shop/checkout/placing/placingKind";
import { checkoutReactions } from "../../shop/checkout/placing/refusals";
import { giftPlace } from "../../shop/gifts/OrderGifts";
import { storePayment } from "../../shop/payment/passPayment";
import { ScrollToControl } from "../../ui/fields/ScrollToControl";
import { firstGap, type Gap } from "./cards";
import { cards, gifts, invoice, orders, params, readOrders, stored } from "./checkoutState";

/**
 * Worked out again when the cards or the gift choices change, so filling one gap brings up the
 * next, or undefined once nothing lacks.
 */
const gap = computed(() => firstGap(cards.value, gifts.value));

/** Gaps are marked on the page only after the customer has tapped the main button. */
const tried = signal(false);
/**
 * Nothing sets `tried` back to false, so after the first tap the mark keeps following the current
 * gap without another tap.
 */
export const markedGap = computed(() => (tried.value ? gap.value : undefined));

export const receiverPlace = (tempId: string) => `receiver-${tempId}`;

export const place = () =>
  onePlacing(async () => {
    // A false answer from `settled` or an empty list ends the tap before `tried` is set, so no gap
    // gets marked.
    if (!(await stored.settled()) || orders.peek().length === 0) return;
    tried.value = true;
    // Read after the wait, so the gap is that of the orders as they stand now, not as they stood
    // at the tap.
    const lacks = gap.peek();
    await (lacks ? leadTo(lacks) : placeAsShown());
  });

/**
 * A missing carrier gets an alert and no scrolling. For the rest the page scrolls after the
 * alert's promise resolves: to the offer's place for a gift, else to the receiver place of the
 * order, which a missing address and a missing person share.
 */
async function leadTo(lacks: Gap): Promise<void> {
  if (lacks.at === "carrier") return app.alert(own.choose_carrier, own.ok);
  const told = { address: t.select_express_address, person: t.select_consignee_phone, gift: t.select_gift_color_size };
  await app.alert(told[lacks.at], t.confirm);
  ScrollToControl(lacks.at === "gift" ? giftPlace(lacks.offer) : receiverPlace(lacks.tempId));
}

function placeAsShown(): Promise<void> {
  // Held in one constant, so that the request body and `placeOrders` get the same list.
  const shown = orders.peek();
  const body = formalOrder({
    orders: shown,
    infos: shown.map((order) =>
      formalOrderInfo(order, gifts.peek(), { ...noNotes, saleChannel: order.saleChannel || "APP" }),
    ),
    invoice: invoice.peek(),
    flashCart: String(params.source) === "1",
    now: Date.now(),
  });
  return placeOrders({ orders: shown, body }, page);
}

const page: PlacingPage = {
  kind: purchase("ShipToHome"),
  reactions: checkoutReactions,
  t: { ...t, title: t.tip, ok: t.confirm, leave: t.back },
  freshen: ["freshCart"],
  // The invoice request is switched off and its title, content and taxpayer id are emptied, while
  // its other fields stay. `readOrders` then also clears the list of declined coupons.
  reread() {
    invoice.value = { ...invoice.peek(), needInvoice: false, title: "", content: "", taxpayerId: "" };
    return readOrders();
  },
  /** Each order is paid on its own, from the order list. */
  leadOn(payment) {
    storePayment(payment);
    app.open("my_order_form_win", { isFromSettlement: true });
  },
  report: ({ orders, placed }) => reportPurchase(orders, placed.orderId, { speed: "standard", scansAfter: true }),
};
