/*
 * Checks how a page of products is read from a reply with gaps, and when it counts as not come.
 */
import { expect, test } from "vitest";
import { readPage } from "./readPage";

test("what is missing or marked as wrong is left out, and the rest keeps its place", () => {
  // Colour B goes because it has an error entry at all, even an empty one; the materials stay
  // fourth behind two empty groups.
  const groups = [{ item: [{ colorName: "A" }, { colorName: "B", error: "" }] }, null, {}, { item: ["", "Лён"] }];
  const page = readPage([groups, [null, {}, { productCode: "M1" }], { productSum: "17", pageSize: "" }]);
  expect(page).toMatchObject({
    items: [{ productCode: "M1" }],
    total: 17,
    options: { colours: [{ colorName: "A" }], sizeRows: [], materials: ["Лён"], sexes: [] },
  });
  expect(page?.size).toBeUndefined();
});

test("a page without its products has not come, unless there are none to find", () => {
  expect(readPage([[], null, { productSum: 17 }])).toBeUndefined();
  expect(readPage([null, null, { productSum: 0 }])).toMatchObject({ items: [], total: 0 });
  // Without a total nothing says that there are no products, unlike the 0 above.
  expect(readPage([null, null, null])).toBeUndefined();
  expect(readPage([])?.items).toEqual([]);
});
