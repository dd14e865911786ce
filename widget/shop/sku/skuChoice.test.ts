/*
 * Plays taps on a choice of colour and size and checks what is greyed, what is refused and which
 * SKU comes out.
 */
import { signal } from "@preact/signals";
import { expect, test } from "vitest";
import { type SkuOption, skuChoice } from "./skuChoice";

/**
 * Blue in S is the one pair that is missing; the tests lean on that gap.
 */
const rows = [
  { id: "1", colour: "red", size: "S" },
  { id: "2", colour: "red", size: "M" },
  { id: "3", colour: "blue", size: "M" },
];

test("a size greys the colours it doesn't come in, and frees them when it is released or replaced", () => {
  const choice = skuChoice(rows);
  choice.toggle("size", "S");
  expect(choice.off("colour", "blue")).toBe(true);
  // `toggle` asks `off` itself, so the tap is refused even without a disabled button.
  choice.toggle("colour", "blue");
  expect(choice.colour.value).toBe("");

  choice.toggle("size", "S");
  expect(choice.off("colour", "blue")).toBe(false);

  // S gives way to M without being released first, because `off` looks only at the other row, and
  // no colour is chosen.
  choice.toggle("size", "S");
  choice.toggle("size", "M");
  expect(choice.off("colour", "blue")).toBe(false);
  choice.toggle("colour", "blue");
  expect(choice.sku.value?.id).toBe("3");
});

test("a pair without stock can't be chosen, and follows the stock as it arrives", () => {
  const stock = signal<Record<string, number>>({});
  const choice = skuChoice(rows, { available: (row) => (stock.value[row.id] ?? 0) > 0 });
  // Red can be chosen although nothing is in stock: while the other row is empty, `off` doesn't
  // ask for stock.
  choice.toggle("colour", "red");
  expect(choice.off("size", "S")).toBe(true);
  // The key 1 becomes the text "1" and so fits the row's id. `off` reads the signal at each call,
  // so no new choice is needed.
  stock.value = { 1: 4 };
  expect(choice.off("size", "S")).toBe(false);
  expect(choice.off("size", "M")).toBe(true);
});

// The start values are taken unchecked, and `sku` ignores stock. S is greyed, but as the chosen
// size it can still be released.
test("a choice given at the start may be out of stock, and is no dead end", () => {
  const choice = skuChoice(rows, { available: () => false, start: { colour: "red", size: "S" } });
  expect(choice.sku.value?.id).toBe("1");
  expect(choice.off("size", "S")).toBe(true);
  choice.toggle("size", "S");
  expect(choice.size.value).toBe("");
});

test("of several SKUs with one colour and size the last one counts", () => {
  // Row 4 repeats the colour and size of row 1 and wins by standing later.
  const twice: (SkuOption & { id: string })[] = [...rows, { id: "4", colour: "red", size: "S" }];
  expect(skuChoice(twice, { start: { colour: "red", size: "S" } }).sku.value?.id).toBe("4");
});
