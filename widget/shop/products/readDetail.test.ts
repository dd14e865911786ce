/*
 * Feeds `readDetail` products with gaps and checks the prices, SKU texts and sizes that it fills
 * in.
 */
import { expect, test } from "vitest";
import type { ProductSummary, SkuRow } from "../../records/goods";
import { readDetail } from "./readDetail";

const summary = (fields: object) => fields as ProductSummary;
/**
 * Sizes count up from 42 by position, so `skus(1, 1)` gives two SKUs at one price with the sizes
 * 42 and 43.
 */
const skus = (...prices: unknown[]) => prices.map((price, at) => ({ sizeText: `${42 + at}`, price }) as SkuRow);

/**
 * `range` is the lowest and highest price of the summary, `ofSkus` the price of each SKU in the
 * order sent. A SKU without a price takes the product's only if lowest and highest agree: 990 and
 * 990 give 990, but 990 and 1990 give 0.
 */
const prices: [why: string, summary: object, skus: SkuRow[], range: number[], ofSkus: number[]][] = [
  ["prices as texts", { minPrice: "990", maxPrice: "1990.5" }, skus("990"), [990, 1990.5], [990]],
  ["no range", {}, skus(1990, 990), [990, 1990], [1990, 990]],
  ["only the highest", { maxPrice: 990 }, [], [990, 990], []],
  ["a SKU of a product with one price", { minPrice: 990, maxPrice: 990 }, skus(null), [990, 990], [990]],
  ["a SKU of a product with several", { minPrice: 990, maxPrice: 1990 }, skus(undefined), [990, 1990], [0]],
  ["no price at all", { minPrice: "много" }, skus(undefined), [0, 0], [0]],
];

test.each(prices)("%s", (_, given, rows, range, ofSkus) => {
  const detail = readDetail({ summary: summary(given), rows }, "M1");
  expect([detail.summary.minPrice, detail.summary.maxPrice]).toEqual(range);
  expect(detail.rows.map((row) => row.price)).toEqual(ofSkus);
});

test("a SKU without colour and size has empty ones, for chips and their pictures are made of them", () => {
  const rows = skus(1).map((sku) => Object.assign(sku, { colorNo: null, sizeText: null }));
  expect(readDetail({ summary: summary({}), rows }, "M1").rows).toMatchObject([{ colorNo: "", sizeText: "" }]);
});

test("without a size list the SKUs tell their sizes", () => {
  expect(readDetail({ summary: summary({}), rows: skus(1, 1) }, "M1").sizeList).toEqual(["42", "43"]);
});
