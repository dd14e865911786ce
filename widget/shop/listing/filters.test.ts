/*
 * Checks how choices in the filter layer turn into a price range and tab counts, and how typed
 * prices become bounds.
 */
import { expect, test } from "vitest";
import { conditionsOf, counts, type Filters, noFilters, priceBands, priceBound, withBand, withTapped } from "./filters";

/**
 * The gap skips the third band, so `last` is the one with an empty upper bound.
 */
const [first, second, , last] = priceBands;
const range = (filters: Filters) => conditionsOf(filters, "", "overall").priceRange;

// An empty bound is sent as 0, as `Number("")` is 0: the last band gives 3000 and 0.
test.each([
  ["the first band", [first], { low: 0, high: 1000 }, 1],
  ["the last band, after another", [second, last], { low: 3000, high: 0 }, 1],
  ["a band twice", [second, second], { low: 0, high: 0 }, 0],
])("%s", (_, bands, sent, ticks) => {
  const filters = bands.reduce(withBand, noFilters);
  expect([range(filters), counts(filters).price]).toEqual([sent, ticks]);
});

test.each([
  ["1 500.50", "1500"],
  ["1999,99", "1999"],
  ["15x", "15"],
  ["x15", ""],
  ["-5", ""],
])("a price field means by %j the bound %j", (typed, kept) => {
  expect(priceBound(typed)).toBe(kept);
});

test("a second tap takes a material back, and adds a sex again", () => {
  // The second "a" empties `material`, while `sex` then holds "a" twice and counts 2.
  const twice = (group: "sex" | "material") => withTapped(withTapped(noFilters, group, "a"), group, "a");
  expect([counts(twice("material")).style, counts(twice("sex")).style]).toEqual([0, 2]);
});
