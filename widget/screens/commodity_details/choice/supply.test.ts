/*
 * Checks the rules of supply.ts with plain values, without a page or a back end. The table runs
 * supplyOf through limited, plentiful, missing and transferred stock. The two tests after it check
 * the numbers that such terms are made from: the stock of a way of delivery, and what a store can
 * get from the warehouse.
 */
import { expect, test } from "vitest";
import { type Supply, stockInForce, supplyOf, type Terms, transferable } from "./supply";

/**
 * Each row overrides some of these terms. The thresholds stay at 3 and 20, so a stock of 2 isn't
 * ready even for 2 pieces: 2 <= 2 holds, but 2 >= 3 doesn't.
 */
const given: Terms = { way: "", sku: true, store: false, stock: 0, warehouse: 0, limit: 0, low: 3, high: 20 };
const store = { way: "PICKUP", store: true } as const;

const rows: [why: string, terms: Partial<Terms>, wanted: number, supply: Supply][] = [
  ["a limited stock", { stock: 10 }, 2, { level: "limited", ready: true }],
  ["a stock below the lower threshold", { stock: 2 }, 2, { level: "none", ready: false }],
  ["more than there is", { stock: 30 }, 31, { level: "plenty", ready: false }],
  ["a store that has it", { ...store, stock: 5, warehouse: 10 }, 5, { level: "limited", ready: true }],
  ["a store that gets it", { ...store, stock: 1, warehouse: 10 }, 2, { level: "transfer", ready: true }],
  ["a store that can't get enough", { ...store, stock: 1, warehouse: 1 }, 2, { level: "none", ready: false }],
  ["a store that keeps its last pieces", { ...store, stock: 2, warehouse: 10 }, 1, { level: "none", ready: false }],
];

test.each(rows)("%s", (_, terms, wanted, supply) => {
  expect(supplyOf({ ...given, ...terms }, wanted)).toEqual(supply);
});

test("each way of delivery has a stock of its own, and a SKU that it doesn't name has none", () => {
  // Here `stock` is the express total and `totalStock` the one that counts before a way is chosen.
  const stock = { totalStock: 60, stock: 10, skuStocks: { a: 50 }, expressSkuStocks: { a: 4 } };
  expect(stockInForce("", undefined, stock)).toBe(60);
  expect(stockInForce("", "a", stock)).toBe(50);
  expect(stockInForce("EXPRESS", undefined, stock)).toBe(10);
  expect(stockInForce("EXPRESS", "a", stock)).toBe(4);
  expect(stockInForce("EXPRESS", "b", stock)).toBe(0);
});

test("a store gets what it lists, also where it has none left", () => {
  // The store lists "a" with 0 pieces, so the warehouse's 4 count; it doesn't list "b", whose 4
  // don't.
  const shelf = { skuPickupStocks: { a: 0 }, stock: 0 };
  expect(["a", "b"].map((sku) => transferable(sku, { a: 4, b: 4 }, shelf))).toEqual([4, 0]);
});
