/*
 * Checks the edges of the two stock rules: which word a count gets, and where the goods of a
 * pick-up order come from.
 */
import { expect, test } from "vitest";
import { type PickupNeed, type PickupSupply, pickupSupply } from "./pickupSupply";
import { type StockLevel, stockLevel } from "./stockLevel";

/**
 * Reaching a threshold is enough, so 20 and 3 get the better word. Two pieces are below `low` and
 * read as none, just like an unknown count.
 */
const levels: [count: number | undefined, level: StockLevel][] = [
  [20, "plenty"],
  [19, "limited"],
  [3, "limited"],
  [2, "none"],
  [undefined, "none"],
];

test.each(levels)("a stock of %s reads %s", (count, level) => {
  expect(stockLevel(count, { low: 3, high: 20 })).toBe(level);
});

/**
 * Store and warehouse are never added up: 11 pieces are refused although 2 and 10 make 12. With
 * `byTransfer` the store's 10 pieces don't count, so 3 wanted against 2 in the warehouse gives
 * "none".
 */
const supplies: [why: string, need: PickupNeed, supply: PickupSupply][] = [
  ["exactly what the store has", { wanted: 2, store: 2, warehouse: 10 }, "store"],
  ["more than the store has", { wanted: 3, store: 2, warehouse: 10 }, "transfer"],
  ["more than both have", { wanted: 11, store: 2, warehouse: 10 }, "none"],
  ["the store alone, when the warehouse is unknown", { wanted: 3, store: 2, warehouse: undefined }, "none"],
  ["a transfer already agreed", { wanted: 1, store: 10, warehouse: 2, byTransfer: true }, "transfer"],
  ["a transfer that the warehouse can't fill", { wanted: 3, store: 10, warehouse: 2, byTransfer: true }, "none"],
];

test.each(supplies)("pick-up of %s", (_, need, supply) => {
  expect(pickupSupply(need)).toBe(supply);
});
