/** Which coupons the placing of a balance spends. */
import type { TempOrder } from "../../records/checkout";
import type { CouponChoice } from "./CouponChooser";

/**
 * The order's own coupon, else the best one on offer. Once the customer has `chosen` for any order, be it "no
 * coupon", the best one is no longer spent by default.
 */
export const spentCoupon = ({ couponId, coupons, optimumCoupon }: TempOrder, chosen: boolean): string =>
  couponId || (chosen || coupons.length === 0 ? "" : optimumCoupon.couponId);

function nameOf(id: string, { coupons, optimumCoupon }: TempOrder): string {
  const listed = coupons.find((coupon) => String(coupon.id) === id);
  return listed?.name || (optimumCoupon.couponId === id && optimumCoupon.name) || id;
}

/** The coupons that these orders will spend, each listed once. */
export function spentCoupons(orders: readonly TempOrder[], chosen: boolean): CouponChoice[] {
  const spent = new Map<string, CouponChoice>();
  for (const order of orders) {
    const id = spentCoupon(order, chosen);
    if (id && id !== "none") spent.set(id, { id, name: nameOf(id, order) });
  }
  return [...spent.values()];
}
