/*
 * Tests the rows of an order's amounts: their formatting, the minus before reductions, and which
 * rows are left out.
 */
import { expect, test } from "vitest";
import type { TempOrderPrice } from "../../records/checkout";
import { amountRows } from "./amounts";
import { samplePrice } from "./tempOrders/sampleOrder";

const t = {
  goods_amount: "goods",
  discount: "less",
  additional_discount: "and less",
  freight: "way",
  total_order: "sum",
};
/**
 * The cast lets a test put in values that the type doesn't allow, such as "100" or undefined.
 */
const rows = (price: object) => amountRows({ ...samplePrice, ...price } as TempOrderPrice, t);
const amountOf = (label: string, price: object) => rows(price).find((row) => row.label === label)?.amount;

test("an order's amounts, with reductions marked as such", () => {
  expect(amountOf("goods", {})).toBe("3980.00\u00a0руб.");
  expect(amountOf("less", { discount: 150.5 })).toBe("－150.50\u00a0руб.");
  expect(amountOf("and less", { additionalDiscount: "100" })).toBe("－100.00\u00a0руб.");
});

// "" and undefined become 0 through `amount || 0`, but "0" and "0.00" are truthy strings and count
// as nothing only after `kopecks`.
test.each([0, "0", "0.00", "", undefined])("a reduction of %j has no row", (nothing) => {
  const labels = rows({ discount: nothing, additionalDiscount: nothing }).map(({ label }) => label);
  expect(labels).toEqual(["goods", "way", "sum"]);
});
