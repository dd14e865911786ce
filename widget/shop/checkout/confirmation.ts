/**
 * The one order that a confirmation page shows. The page places it itself, or, opened by a checkout of several orders,
 * writes the customer's choices and tells that checkout of them.
 */
import { computed, signal } from "@preact/signals";
import type { TempOrderQueryItem } from "../../records/checkout";
import { app } from "../../script/app";
import { firstLoad } from "../../script/session";
import { t as own } from "../../script/texts/fixed/checkout";
import { tempOrders } from "./tempOrders";

const params = app.params("order_details_ems_win");
const { resp, orderData } = params;

/** Whether this page places the order. */
export const direct = resp !== undefined;

const started = (resp ?? []).flatMap(({ tempIds }) => tempIds.map((tempId): TempOrderQueryItem => ({ tempId })));
export const stored = tempOrders(direct ? started : (params.tempOrderParam ?? []), orderData && [orderData]);

export const order = computed(() => stored.orders.value[0]);
export const placing = signal<"not yet" | "underWay" | "done">("not yet");
/** The first reading has failed, and there is nothing to show. */
export const failed = signal(false);

/** Reads the order as far as it is not known, then goes on with what depends on it. */
export async function load(then: () => unknown): Promise<void> {
  failed.value = false;
  await firstLoad(async () => {
    if (!order.peek()) await stored.read({ overlay: "own" });
    else if (stored.stale.peek()) await stored.read();
  });
  if (order.peek() && !stored.stale.peek()) then();
  else failed.value = true;
}

/** The coupon that the order has, if it has one. */
export const appliedCoupon = computed(() => {
  const { couponId = "", coupons = [] } = order.value ?? {};
  return coupons.find((coupon) => couponId !== "" && String(coupon.id) === String(couponId));
});

export function reportAmounts(): void {
  const shown = order.peek();
  if (direct || !shown) return;
  app.events.send("couponChange", {
    tempId: shown.tempId,
    couponId: String(shown.couponId ?? ""),
    couponName: appliedCoupon.peek()?.name ?? "",
    activityPrice: shown.price,
  });
}

/** "" takes the coupon away. */
export async function chooseCoupon(couponId: string): Promise<void> {
  const { tempId = "" } = order.peek() ?? {};
  if (!(await stored.setCoupon(tempId, couponId))) return;
  reportAmounts();
  if (couponId && !appliedCoupon.peek()) app.toast(own.coupon_unfit, { ms: 3500 });
}
