/*
 * Runs `changeQuantity` through two tables: the first covers the quantity, whether it is saved and
 * the two warnings, the second whether analytics count the step. Both start from a sample line,
 * the number shown in its field and a step.
 */
import { expect, test } from "vitest";
import { type SampleChange, sampleLine } from "../samples";
import { changeQuantity, type QuantityChange, type QuantityStep } from "./changeQuantity";

const five = { stock: 5 };
/**
 * Up to 2 the store supplies the line itself, up to 5 the warehouse does, and from 6 on nobody.
 */
const store = { distribution: "PICKUP", noStockPickup: "N", stock: 2, skuExpressStock: 5 } as const;
const upTo3 = { check: true, limitNum: 3 };

/**
 * `change` lists just what differs from the usual result. Over the stock a courier's line falls
 * back to 1 and is saved, while a store's line keeps its number unsaved. Limit and stock can both
 * strike: 8 typed is cut to the limit 3, which is more than the stock of 2, so 1 is shown with
 * both warnings.
 */
const cases: [why: string, line: SampleChange, shown: number, step: QuantityStep, change: Partial<QuantityChange>][] = [
  ["one more", five, 2, 1, { quantity: 3 }],
  ["more than a courier can bring", five, 5, 1, { quantity: 1, overStock: true }],
  ["9 typed, 5 there", five, 1, { typed: 9 }, { quantity: 1, overStock: true }],
  ["nothing or zero typed", five, 3, { typed: 0 }, { quantity: 1 }],
  ["the store has it", store, 1, 1, { quantity: 2 }],
  ["the warehouse has it", store, 2, 1, { quantity: 3 }],
  ["nobody has it", store, 5, 1, { quantity: 6, save: false }],
  [
    "transfer from the warehouse alone",
    { ...store, noStockPickup: "Y", stock: 10 },
    5,
    1,
    { quantity: 6, save: false },
  ],
  ["up to the limit", upTo3, 2, 1, { quantity: 3, overLimit: true }],
  ["past the limit", upTo3, 3, 1, { quantity: 3, overLimit: true }],
  ["the limit typed", upTo3, 1, { typed: 3 }, { quantity: 3 }],
  ["more than the limit typed", upTo3, 1, { typed: 8 }, { quantity: 3, overLimit: true }],
  ["a limit lowered meanwhile", upTo3, 7, -1, { quantity: 3, overLimit: true }],
  ["a limit that doesn't hold", { check: false, limitNum: 3 }, 3, 1, { quantity: 4 }],
  ["limit above the stock", { ...upTo3, stock: 2 }, 1, { typed: 8 }, { quantity: 1, overLimit: true, overStock: true }],
  ["a courier's line without a stock", { stock: undefined }, 3, 1, { quantity: 4 }],
  ["a store without a stock", { ...store, stock: undefined }, 8, 1, { quantity: 9 }],
  ["a warehouse without a stock", { ...store, skuExpressStock: undefined }, 8, 1, { quantity: 9 }],
  ["a transfer without a stock", { ...store, noStockPickup: "Y", skuExpressStock: undefined }, 3, -1, { quantity: 2 }],
];

test.each(cases)("%s", (_, line, shown, step, change) => {
  const usual = { save: true, overLimit: false, overStock: false };
  // `toMatchObject` passes over `reported`, which the cases leave out; the table below checks it.
  expect(changeQuantity(sampleLine(line), shown, step)).toMatchObject({ ...usual, ...change });
});

// On a store's line minus counts once the result is back within the store's stock of 2: from 3 to
// 2 it does, from 4 to 3 it doesn't.
test.each<[SampleChange, number, QuantityStep, boolean]>([
  [five, 2, 1, true],
  [five, 2, { typed: 9 }, true],
  [store, 3, -1, true],
  [store, 4, -1, false],
  [store, 1, 1, false],
  [store, 1, { typed: 2 }, false],
])("analytics hear of %j at %d by %j: %s", (line, shown, step, reported) => {
  expect(changeQuantity(sampleLine(line), shown, step).reported).toBe(reported);
});
