/*
 * Checks the texts and colour that a coupon gets, when its code may be shown, and which ranges
 * count for which way of delivery.
 */
import { describe, expect, test } from "vitest";
import type { Distribution } from "../../records/cart";
import type { Coupon } from "../../records/customer";
import { changeCouponModel } from "./couponModel";
import { usable } from "./usable";

/**
 * This must equal the text that the model compares `benefit` with, since free shipping is
 * recognised by that text alone.
 */
const free = "БЕСПЛАТНАЯ ДОСТАВКА";

describe("a coupon's face", () => {
  // The title "Весна " ends in a space because the name is always followed by one, even where no
  // pickup text comes after it. The last row shows that an expired coupon turns gray while its
  // type and title stay as they were.
  test.each<[string, Coupon, { type: string; title: string; colour: string }]>([
    ["free shipping", { benefit: free }, { type: free, title: free, colour: "#EB6876" }],
    ["gift of a store", { benefit: "0", webType: "store" }, { type: "ПОДАРОК", title: "ПОДАРОК", colour: "#CFAE47" }],
    ["0 online", { benefit: "0", name: "Весна" }, { type: "Купон", title: "Весна ", colour: "#FF0000" }],
    [
      "collected in a store",
      { benefit: "300", couponName: "Весна", rangeType: "PICKUP" },
      { type: "Купон", title: "Весна Самовывоз из магазина", colour: "#FF0000" },
    ],
    ["no longer valid", { benefit: free, status: "STATUS_03" }, { type: free, title: free, colour: "gray" }],
  ])("%s", (_, coupon, { type, title, colour }) => {
    const model = changeCouponModel(coupon);
    expect([model.couponTypeName, model.couponTitle, model.couponsColor]).toEqual([type, title, colour]);
  });
});

// Two things must hold together: a range or `webType` that calls for a code, and a `userCouponId`.
// BOTH is not such a range by itself, so the third case passes only through its `webType`.
test("a code is shown where a store may ask for it, and only the customer's own", () => {
  const shows = (coupon: Coupon) => changeCouponModel(coupon).isShowCode;
  expect(shows({ rangeType: "OFFLINE" })).toBe(false);
  expect(shows({ rangeType: "OFFLINE", userCouponId: 7 })).toBe(true);
  expect(shows({ rangeType: "BOTH", webType: "store", userCouponId: 7 })).toBe(true);
  expect(shows({ rangeType: "BOTH", userCouponId: 7 })).toBe(false);
});

// An unknown or absent range is expected to count for no order, and so is OFFLINE.
test.each<[string | undefined, Distribution, boolean]>([
  ["BOTH", "PICKUP", true],
  ["ONLINE_OFFLINE", "EXPRESS", true],
  ["EXPRESS", "PICKUP", false],
  ["EXPRESS", "EXPRESS", true],
  ["PICKUP", "PICKUP", true],
  ["PICKUP", "EXPRESS", false],
  ["OFFLINE", "PICKUP", false],
  ["SOMETHING", "EXPRESS", false],
  [undefined, "EXPRESS", false],
])("a coupon for %s on an order by %s: %s", (rangeType, distribution, counts) => {
  expect(usable(rangeType, distribution)).toBe(counts);
});
