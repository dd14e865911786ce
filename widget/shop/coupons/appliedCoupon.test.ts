/*
 * Runs an order through `withAppliedCoupon` and then `appliedCoupon`, to check that a coupon keeps
 * its name after it has left the order's list.
 */
import { expect, test } from "vitest";
import { sampleOrder } from "../checkout/tempOrders/sampleOrder";
import { appliedCoupon, withAppliedCoupon } from "./appliedCoupon";

const [spring, summer] = [
  { id: "81", name: "Весна" },
  { id: "82", name: "Лето" },
];
const before = sampleOrder({ coupons: [spring, summer] });

// In the second row, 82 is taken over from `before` and put ahead of 81, which makes two coupons.
test.each([
  ["listed", "82", [spring, summer], "Лето", 2],
  ["no longer listed", "82", [spring], "Лето", 2],
  ["of which nobody knows the name", "83", [spring], "Промокод применён", 1],
  ["that is none", "", [spring], undefined, 1],
  ["that is none in words", "none", [spring], undefined, 1],
])("an order has a coupon %s", (_, couponId, coupons, name, count) => {
  const order = withAppliedCoupon(sampleOrder({ couponId, coupons }), before);
  expect(appliedCoupon(order)?.name).toBe(name);
  expect(order.coupons).toHaveLength(count);
});
