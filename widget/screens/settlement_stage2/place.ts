/** The tap that places the balance: leads to whatever is missing, else sends all orders in one request. */
import { computed, signal } from "@preact/signals";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/settlement_stage2";
import { onePlacing, type PlacingPage, placeOrders } from "../../shop/checkout/placing/placeOrder";
import { balancePayment } from "../../shop/checkout/placing/placingKind";
import { checkoutReactions } from "../../shop/checkout/placing/refusals";
import { giftPlace } from "../../shop/gifts/OrderGifts";
import { passPayment } from "../../shop/payment/passPayment";
import { ScrollToControl } from "../../ui/fields/ScrollToControl";
import { balanceOrder } from "./balanceOrder";
import {
  batch,
  couponChosen,
  giftAddress,
  gifts,
  guidelineRead,
  noReturnAccepted,
  orders,
  readAnew,
  stored,
} from "./balanceState";
import { firstGap, type Gap } from "./batch";

/**
 * Follows both the batch and the customer's choices, so it moves to the next gap as soon as one is
 * filled. For the gift address only its presence counts: `undefined` means that none has been
 * chosen.
 */
const gap = computed(() =>
  firstGap(batch.value, {
    gifts: gifts.value,
    guideline: guidelineRead.value,
    noReturn: noReturnAccepted.value,
    giftAddress: giftAddress.value !== undefined,
  }),
);

/** Gaps are marked on the page only after the customer has tapped the main button. */
const tried = signal(false);
/**
 * `tried` is not set back after a tap, so from then on the mark moves along with `gap` and goes
 * when nothing is lacking.
 */
export const markedGap = computed(() => (tried.value ? gap.value : undefined));

/**
 * Keyed by each kind of gap: a new member of `Gap` won't compile until it has a text here.
 */
export const asked: Record<Gap["at"], string> = {
  person: t.select_consignee_phone,
  gift: t.select_gift_color_size,
  guideline: t.store_pickup_guideline_not_selected,
  noReturn: t.no_reason_not_selected,
  giftAddress: t.select_gift_receive_address,
};

/** The id of the element to scroll to for this gap. */
export function placeOf(lacks: Gap): string {
  // Several store orders can lack a person at once, so that id carries the order's `tempId`. The
  // remaining kinds use their own name as the id, which the page's elements have to match.
  if (lacks.at === "gift") return giftPlace(lacks.offer);
  return lacks.at === "person" ? `person-${lacks.tempId}` : lacks.at;
}

function leadTo(lacks: Gap): void {
  app.toast(asked[lacks.at], { ms: lacks.at === "gift" ? 2500 : 2000 });
  ScrollToControl(placeOf(lacks));
}

const page: PlacingPage = {
  kind: balancePayment,
  reactions: checkoutReactions,
  t: { ...t, title: t.tip, ok: t.confirm, leave: t.back },
  freshen: ["freshCart"],
  reread: readAnew,
  leadOn: (payment) => passPayment(payment, "settlement_stage2"),
};

export const place = () =>
  onePlacing(async () => {
    // When this ends the tap, `tried` is still unset, so a tap that comes too early marks nothing
    // on the page.
    if (!(await stored.settled()) || orders.peek().length === 0) return;
    tried.value = true;
    // Read after the wait above, so choices that changed during it count.
    const lacks = gap.peek();
    if (lacks) return leadTo(lacks);
    const choices = { gifts: gifts.peek(), giftAddress: giftAddress.peek(), couponChosen: couponChosen.peek() };
    await placeOrders({ orders: orders.peek(), body: balanceOrder(orders.peek(), choices, Date.now()) }, page);
  });
