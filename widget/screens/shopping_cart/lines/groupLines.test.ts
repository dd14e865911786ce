/*
 * Checks which group each line falls into and in what order the groups and their lines come. The
 * helper `grouped` turns the result into short strings, in which a line is known by its place in
 * the arguments, counted from 1.
 */
import { expect, test } from "vitest";
import { inStore, type SampleChange, sampleLine } from "../samples";
import { groupLines } from "./groupLines";

const bundle = { bundledId: "17", bundledName: "Пара", bundledNumber: 2, line: [], productId: "", productCode: "" };

/** Groups as "heading: lines", then the invalid lines; the lines are numbered as they come. */
function grouped(...lines: SampleChange[]): string[] {
  const items = lines.map((line, place) => ({ line: sampleLine({ ...line, cartId: String(place + 1) }) }));
  const { groups, invalid } = groupLines(items);
  const ids = (some: typeof items) => some.map(({ line }) => line.cartId).join(" ");
  // A line without a store name is headed by its way of delivery, hence "EXPRESS".
  return [
    ...groups.map(({ first, lines }) => `${first.storeName || first.distribution}: ${ids(lines)}`),
    ...(invalid.length > 0 ? [`invalid: ${ids(invalid)}`] : []),
  ];
}

test("stores come first, in the order of their first line, and a transfer is a group of its own", () => {
  expect(grouped({}, inStore("A"), inStore("B"), inStore("A"), inStore("A", "Y"), {})).toEqual([
    "A: 2 4",
    "B: 3",
    "A: 5",
    "EXPRESS: 1 6",
  ]);
});

test("lines that can't be had stand apart, and a group of them alone has no heading", () => {
  const gone = { status: "PRODUCT_IS_DELIST" };
  expect(grouped(gone, {}, { ...inStore("A"), ...gone }, inStore("B"), { ...inStore("B"), ...gone })).toEqual([
    "B: 4",
    "EXPRESS: 2",
    "invalid: 3 5 1",
  ]);
});

test("a way of delivery that the cart doesn't offer is not shown", () => {
  expect(grouped({ distribution: "SITE_SEND" }, {})).toEqual(["EXPRESS: 2"]);
});

test("a bundle stands together below the other lines, in each group its own", () => {
  const lines = [{ bundleInfo: bundle }, { bundleInfo: bundle }, {}, { ...inStore("A"), bundleInfo: bundle }];
  expect(grouped(...lines)).toEqual(["A: 4", "EXPRESS: 3 1 2"]);
  const { groups } = groupLines(lines.map((line) => ({ line: sampleLine(line) })));
  const blocks = groups.flatMap((group) => group.blocks).filter((block) => block.bundle);
  // Both blocks hold bundle 17, yet their ids must differ: bundleKey puts the place first, so the
  // courier's is "EXPRESS|17".
  expect(new Set(blocks.map(({ id }) => id)).size).toBe(2);
});
