/**
 * The balance checkout's state: the orders as the back end holds them, and the choices that are sent only with
 * the placing.
 */
import { computed, signal } from "@preact/signals";
import type { TempOrder, TempSubOrder } from "../../records/checkout";
import type { GiftChoice } from "../../records/goods";
import { app } from "../../script/app";
import { t as own } from "../../script/texts/fixed/checkout";
import { t } from "../../script/texts/ru_RU/settlement_stage2";
import { startedOrders, tempOrders } from "../../shop/checkout/tempOrders/tempOrders";
import { batchOf } from "./batch";
import { loadSlots } from "./sameDay/deliveryTimes";

const params = app.params("settlement_stage2_win");
export const stored = tempOrders(startedOrders(params.resp));
export const { orders } = stored;
export const batch = computed(() => batchOf(orders.value));

export const gifts = signal<readonly GiftChoice[]>(params.selectedGifts ?? []);
export const guidelineRead = signal(false);
export const noReturnAccepted = signal(false);
/** The customer has chosen a coupon or none, here or on an order's page: see `spentCoupon`. */
export const couponChosen = signal(false);

/**
 * The order whose address the customer chose for the gifts, as it was then. After a change of the orders it must be
 * confirmed again.
 */
export const giftChoice = signal<{ bearer: TempSubOrder; confirmed: boolean }>();

/**
 * Where the gifts go: to the only order's address, or to the confirmed one as long as that order's address is
 * unchanged.
 */
export const giftAddress = computed(() => {
  const bearers = batch.value.giftBearers;
  if (bearers.length === 1) return bearers[0]?.address;
  const { bearer, confirmed } = giftChoice.value ?? {};
  const held = bearers.find(({ orderNum }) => orderNum === bearer?.orderNum)?.address;
  return confirmed && JSON.stringify(held) === JSON.stringify(bearer?.address) ? held : undefined;
});

/**
 * After a reading that may have changed anything: sets the title, loads same-day times, and has the gift address
 * confirmed again. Coupons, gifts and ticks stay.
 */
export function showAnew(): void {
  const { details, cards } = batch.peek();
  const chosen = giftChoice.peek();
  giftChoice.value = chosen && { ...chosen, confirmed: false };
  if (details) app.messages.send("changeTitle", { title: t.order_details_express_delivery });
  if (cards.some(({ way }) => way === "sameDay")) loadSlots();
}

export async function readAnew(): Promise<void> {
  if (await stored.read()) showAnew();
}

async function setCoupon(ofOrders: readonly TempOrder[], id: string): Promise<void> {
  const tempIds = ofOrders.map(({ tempId }) => tempId);
  if (!(await stored.setCoupons(tempIds, id))) return;
  couponChosen.value = true;
  if (id && !orders.peek().some(({ couponId }) => couponId === id)) app.toast(own.coupon_unfit, { ms: 3500 });
}

/** A coupon that is chosen here is given to all orders; "" is none. */
export const chooseCoupon = (id: string) => setCoupon(orders.peek(), id);

/** Takes this coupon from all orders. An order that has another one, from its own page, keeps that. */
export function removeCoupon(id: string): Promise<void> {
  const withoutAnother = orders.peek().filter(({ couponId }) => !couponId || couponId === id);
  return setCoupon(withoutAnother, "");
}
