/*
 * Checks the sums of a parcel from the whole price down to the delivery fee and the splitting of
 * single kopecks. The cases share one world, born at the same moment that is later passed to
 * price(), so time cannot move between set-up and check. Each case changes a default parcel, sent
 * to Moscow by express and paid online, and names just the fields it cares about. Amounts are in
 * kopecks, save in the delivery table, which lists roubles.
 */
import { expect, test } from "vitest";
import { bornWorld } from "./birth";
import { freight, type Parcel, price, spread } from "./price";
import type { CouponKind, Way } from "./world";

const now = Date.now();
const world = bornWorld(now);

const express: Way = { distribution: "EXPRESS", store: "", transfer: false };
const store: Way = { distribution: "PICKUP", store: "9001", transfer: false };
/**
 * Unless changed, 300 roubles off, valid from a millisecond before now, for every way of delivery
 * and any total.
 */
const coupon = (kind: Partial<CouponKind>): CouponKind => ({
  id: "1",
  name: "",
  face: "",
  range: "BOTH",
  kind: "amount",
  value: 300_00,
  from: 0,
  fromAt: now - 1,
  toAt: now + 1000,
  terms: "",
  ...kind,
});

const dressM = "1001010902";
const dressXL = "1001010904";
const tshirt = "1001050901";
const belt = "1001160901";
const coat = "1001170902";
const moscow: Omit<Parcel, "lines"> = { way: express, region: "7701", payMethod: "online" };

// In the second case the goods cost 398000. The promotion takes 39800 and the coupon 30000,
// together 69800; with 30000 for delivery that leaves 358200.
test.each<[string, [sku: string, quantity: number][], Partial<Parcel>, object]>([
  ["two dresses to Moscow", [[dressM, 2]], {}, { total: 398000, discount: 39800, freight: 30000, account: 388200 }],
  ["the same with a coupon", [[dressM, 2]], { coupon: coupon({}) }, { discount: 69800, account: 358200 }],
  [
    "free delivery and a reduction of the app from 5000 on",
    [
      [dressXL, 2],
      [tshirt, 1],
    ],
    {},
    { total: 577900, discount: 57790, additional: 10000, freight: 0, account: 510110 },
  ],
  ["no reduction below its threshold", [[dressM, 1]], {}, { discount: 0, account: 229000 }],
  ["collected in a store", [[dressM, 2]], { way: store }, { freight: 0, account: 358200 }],
  [
    "a coupon worth more than the goods",
    [[belt, 1]],
    { coupon: coupon({ value: 2000_00 }) },
    { discount: 89000, account: 30000 },
  ],
  [
    "a coupon for free delivery",
    [[dressM, 1]],
    { coupon: coupon({ kind: "delivery", value: 0 }) },
    { freight: 0, account: 199000 },
  ],
  ["a coupon for stores only", [[dressM, 1]], { coupon: coupon({ range: "PICKUP" }) }, { discount: 0 }],
  ["a coupon from 3000 on", [[dressM, 1]], { coupon: coupon({ from: 3000_00 }) }, { discount: 0 }],
  ["a coupon out of date", [[dressM, 1]], { coupon: coupon({ toAt: now }) }, { discount: 0 }],
])("%s", (_, lines, parcel, expected) => {
  const goods = lines.map(([sku, quantity]) => ({ sku, quantity }));
  const result = price(world, { ...moscow, lines: goods, ...parcel }, now);
  expect(result).toMatchObject(expected);
  // What the lines cost after their reductions, plus delivery, must equal the amount to pay. A
  // kopeck lost in rounding would show here.
  const paid = result.lines.reduce((sum, line) => sum + line.sum - line.reduction, 0);
  expect(paid + result.freight).toBe(result.account);
});

// In the third case the post's 100 roubles less and the 100 more for cash cancel each other out.
test.each<[string, Partial<Parcel>, number]>([
  ["by the dearest carrier, until one is chosen", {}, 300],
  ["to a region that nobody knows", { region: "810000" }, 300],
  ["far away, by post, paid on delivery", { region: "2401", carrier: "RUPOST", payMethod: "cash" }, 900],
  ["of a coat to the province", { region: "6900", carrier: "BOXBERRY", lines: [{ sku: coat, quantity: 2 }] }, 500],
  ["to a store", { way: store, lines: [{ sku: coat, quantity: 1 }] }, 0],
])("delivery %s", (_, parcel, roubles) => {
  expect(freight(world, { ...moscow, lines: [{ sku: dressM, quantity: 1 }], ...parcel })).toBe(roubles * 100);
});

// A remainder goes to the last share above zero, hence 34 in the first case and nothing for the
// zero in the second. With no shares at all, nothing is given out.
test.each([
  [100, [1, 1, 1], [33, 33, 34]],
  [100, [1, 1, 0], [50, 50, 0]],
  [7, [0, 0], [0, 0]],
  [39800, [398000], [39800]],
])("%i kopecks over %j", (amount, shares, parts) => {
  expect(spread(amount, shares)).toEqual(parts);
});
