import type { TempOrder } from "../../records/checkout";
import type { Coupon } from "../../records/customer";

/** The coupon that an order has, if it has one. */
export function appliedCoupon(order: TempOrder | undefined): Coupon | undefined {
  return order?.couponId ? order.coupons.find(({ id }) => String(id) === order.couponId) : undefined;
}
