import type { TempOrder } from "../../records/checkout";
import type { Coupon } from "../../records/customer";
import { t as own } from "../../script/texts/fixed/checkout";

const listed = ({ couponId, coupons }: TempOrder): Coupon | undefined =>
  coupons.find(({ id }) => String(id) === couponId);

/** The coupon that an order has, if it has one. The back end needn't list it among those to choose from. */
export function appliedCoupon(order: TempOrder | undefined): { id: string; name: string } | undefined {
  if (!order?.couponId || order.couponId === "none") return undefined;
  return { id: order.couponId, name: listed(order)?.name || own.coupon_applied };
}

/** A coupon may leave an order's list as soon as the order has it. Kept there, it is still known by its name. */
export function withAppliedCoupon(order: TempOrder, before: TempOrder | undefined): TempOrder {
  const kept = !listed(order) && before?.coupons.find(({ id }) => String(id) === order.couponId);
  return kept ? { ...order, coupons: [kept, ...order.coupons] } : order;
}
