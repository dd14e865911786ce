/*
 * Checks how stock counts are filled in when the reply names only the warehouse's.
 */
import { expect, test } from "vitest";
import { readStock } from "./replies";

test("a stock that names only the warehouse has at least that", () => {
  expect(readStock({ expressSkuStocks: { a: 2, b: 3 } })).toMatchObject({
    stock: 5,
    totalStock: 5,
    skuStocks: { a: 2, b: 3 },
  });
});
