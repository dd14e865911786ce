/**
 * The one order that a confirmation page shows. The page has two modes. Opened from the cart or a product, it places
 * the order itself. Opened from a checkout of several orders, it only stores the customer's choices and tells the
 * checkout of them by events.
 */
import { computed } from "@preact/signals";
import { app } from "../../../script/app";
import { t as own } from "../../../script/texts/fixed/checkout";
import { appliedCoupon } from "../../coupons/appliedCoupon";
import type { CouponChoice } from "../../coupons/CouponChooser";
import { startedOrders, tempOrders } from "../tempOrders/tempOrders";

const params = app.params("order_details_ems_win");
const { resp, orderData } = params;

/** Whether this page places the order. */
export const direct = resp !== undefined;

/**
 * Whether the back end should take the ordered goods out of the cart. Source "2" is "buy now", which bypasses the cart.
 */
export const flashCart = String(params.source) !== "2";

export const stored = tempOrders(
  direct ? startedOrders(resp) : (params.tempOrderParam ?? []),
  orderData && [orderData],
);

export const order = computed(() => stored.orders.value[0]);

/** The name of the list entry that the customer chose last; the checkout is told this one when no coupon applies. */
let chosenName = "";

/** Tells the checkout that opened this page what the order costs now. */
export function reportAmounts(): void {
  const shown = order.peek();
  if (direct || !shown) return;
  app.events.send("couponChange", {
    tempId: shown.tempId,
    couponId: String(shown.couponId ?? ""),
    couponName: couponName(),
    activityPrice: shown.price,
  });
}

export const couponName = (): string => appliedCoupon(order.peek())?.name ?? chosenName;

/** Stores the coupon and tells the checkout by `report`. The id "" removes the coupon. */
export async function chooseCoupon({ id, name }: CouponChoice, report = reportAmounts): Promise<void> {
  const { tempId = "" } = order.peek() ?? {};
  if (!(await stored.setCoupon(tempId, id))) {
    if (!direct) app.events.send("couponUnknown", { tempId });
    return;
  }
  chosenName = name;
  report();
  if (id && !appliedCoupon(order.peek())) app.toast(own.coupon_unfit, { ms: 3500 });
}
