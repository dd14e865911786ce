/**
 * The one order that a confirmation page shows. The page places it itself, or, opened by a checkout of several orders,
 * writes the customer's choices and tells that checkout of them.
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

/** The ordered lines leave the cart; what was bought at once never lay there. */
export const flashCart = String(params.source) !== "2";

export const stored = tempOrders(
  direct ? startedOrders(resp) : (params.tempOrderParam ?? []),
  orderData && [orderData],
);

export const order = computed(() => stored.orders.value[0]);

/** What the customer tapped last in the list of coupons. */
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

/** The id "" takes the coupon away. */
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
