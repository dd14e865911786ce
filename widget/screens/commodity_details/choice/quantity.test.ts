/*
 * Holds the quantity field to its table of cases. Each row names the terms, what the customer did
 * and the text before, then the expected text, button and notices. The text that `changeQuantity`
 * returns goes on into `supplyOf`, so the button is judged by the quantity that the field ends
 * with. Separate tests cover input that is no number, commas and dots, and what analytics hear.
 */
import { describe, expect, test } from "vitest";
import { changeQuantity, type Notice, type Trigger } from "./quantity";
import { supplyOf, type Terms, type Way } from "./supply";

/** Thresholds 3 and 20. The stock is what the way of delivery draws on. */
const terms = (way: Way, stock: number, rest: Partial<Terms> = {}): Terms => {
  // `rest` comes last and so overrides the defaults: a chosen SKU, no store, no limit.
  return { way, stock, sku: true, store: false, warehouse: 0, limit: 0, low: 3, high: 20, ...rest };
};
const anySku = { sku: false };
/**
 * The 10 are not added to the store's own stock: with 2 in the store, 3 pieces can still be bought
 * but 11 cannot.
 */
const inStore = { store: true, warehouse: 10 };

/**
 * Notices close the row as a rest element, so a case that tells nothing simply ends with its
 * button.
 */
type Row = [
  terms: Terms,
  by: Trigger["by"],
  before: string,
  after: string,
  buttons: "active" | "grey",
  ...notices: Notice[],
];

/** A typed text stands in the field already; the other triggers start from it. */
const tables: Record<string, Row[]> = {
  "home delivery": [
    [terms("EXPRESS", 5, anySku), "typing", "6", "6", "grey", "stock"],
    [terms("EXPRESS", 5, anySku), "plus", "5", "6", "grey", "stock"],
    [terms("EXPRESS", 2, anySku), "typing", "1", "1", "grey"],
    [terms("EXPRESS", 2, anySku), "plus", "1", "2", "grey", "stock"],
    [terms("EXPRESS", 5, anySku), "minus", "7", "6", "grey", "stock"],
    [terms("EXPRESS", 5), "typing", "6", "6", "grey", "stock"],
    [terms("EXPRESS", 5), "plus", "5", "6", "grey", "stock"],
    [terms("EXPRESS", 5), "minus", "6", "5", "active"],
    [terms("EXPRESS", 5), "minus", "1", "1", "active"],
    [terms("EXPRESS", 10, { limit: 2 }), "typing", "5", "2", "active"],
    [terms("EXPRESS", 10, { limit: 2 }), "plus", "2", "2", "active", "limit"],
    [terms("EXPRESS", 5, { limit: 5 }), "typing", "9", "5", "active"],
    [terms("EXPRESS", 5, { limit: 5 }), "plus", "5", "5", "active"],
    [terms("EXPRESS", 5, { limit: 8 }), "typing", "9", "8", "grey", "stock"],
    [terms("EXPRESS", 5, { limit: 8 }), "plus", "5", "6", "grey"],
  ],
  "no way chosen": [
    [terms("", 2, anySku), "typing", "1", "1", "grey", "stock"],
    [terms("", 2, anySku), "typing", "0", "", "grey"],
    [terms("", 30, anySku), "plus", "", "1", "active"],
    [terms("", 5), "typing", "6", "6", "grey", "stock"],
    [terms("", 2), "plus", "1", "2", "grey", "stock"],
    [terms("", 10, { limit: 2 }), "typing", "5", "2", "active"],
    [terms("", 10, { limit: 2 }), "plus", "2", "2", "active", "limit"],
    [terms("", 5, { limit: 5 }), "plus", "5", "5", "active", "stock"],
    [terms("", 5, { limit: 8 }), "plus", "5", "6", "grey"],
  ],
  "pick-up before a store is known": [
    [terms("PICKUP", 5, anySku), "typing", "6", "6", "grey", "stock"],
    [terms("PICKUP", 5, anySku), "minus", "7", "6", "grey"],
    [terms("PICKUP", 5), "minus", "7", "6", "grey", "stock"],
    [terms("PICKUP", 10, { limit: 2 }), "typing", "5", "2", "active", "limit"],
    [terms("PICKUP", 5, { limit: 8 }), "typing", "6", "6", "grey"],
    [terms("PICKUP", 5, { limit: 8 }), "plus", "8", "8", "grey", "stock"],
  ],
  "pick-up in a store": [
    [terms("PICKUP", 5, { ...inStore, ...anySku }), "plus", "5", "6", "grey", "stock"],
    [terms("PICKUP", 2, inStore), "plus", "2", "3", "active", "stock"],
    [terms("PICKUP", 2, inStore), "typing", "3", "3", "active"],
    [terms("PICKUP", 2, inStore), "typing", "11", "11", "grey", "store"],
    [terms("PICKUP", 2, { store: true }), "plus", "2", "3", "grey", "stock"],
    [terms("PICKUP", 5, { ...inStore, limit: 2 }), "typing", "9", "2", "active", "limit"],
    [terms("PICKUP", 5, { ...inStore, limit: 12 }), "typing", "13", "12", "grey", "limit", "store"],
  ],
  "choosing home delivery": [
    [terms("EXPRESS", 5, anySku), "delivery", "6", "6", "grey", "stock"],
    [terms("EXPRESS", 10, { limit: 3 }), "delivery", "5", "3", "active"],
    [terms("EXPRESS", 2, { limit: 3 }), "delivery", "5", "3", "grey", "stock"],
    [terms("EXPRESS", 5), "delivery", "5", "5", "active"],
  ],
};

describe.each(Object.entries(tables))("%s", (_, rows) => {
  test.each(rows)("%o %s from %s", (given, by, before, after, buttons, ...notices) => {
    // For example, a plus from 2 with stock 10 and limit 2 wants 3, is capped to 2 and tells of
    // the limit.
    const { text, notices: told } = changeQuantity({ by, text: before }, given);
    // The order of the notices counts too: 13 typed in a store with limit 12 tells of the limit
    // first, then of the store.
    expect({ text, told }).toEqual({ text: after, told: notices });
    // Notices and button are checked apart, for a grey button may come without a word: home
    // delivery with stock 5 and limit 8 goes from 5 to 6 silently. An empty text is never buyable,
    // whatever `supplyOf` says of 0.
    expect(supplyOf(given, Number(text)).ready && text !== "").toBe(buttons === "active");
  });
});

// The first three fail the pattern for typed text. The blank passes it as an empty text and ends
// empty because its quantity is 0.
test.each(["12a", "05", "-1", " "])("%o is no quantity and leaves the field empty", (text) => {
  expect(changeQuantity({ by: "typing", text }, terms("EXPRESS", 5))).toMatchObject({ text: "", notices: [] });
});

// Spaces go first. Then the whole number is written anew and the rest put behind it: "1,5" is 1
// and ",5", while the 0 of "0,5" is written as nothing.
test.each([
  ["1 500", "1500"],
  ["1,5", "1,5"],
  ["2.", "2."],
  ["0,5", ",5"],
])("%o typed stands as %o", (text, shown) => {
  expect(changeQuantity({ by: "typing", text }, terms("EXPRESS", 2000)).text).toBe(shown);
});

test("analytics don't hear of a try that ended at the stock", () => {
  const reported = (by: Trigger["by"], text: string, given: Terms) => changeQuantity({ by, text }, given).reported;
  // With a SKU and home delivery, typing beyond the stock is kept back, yet the plus that reaches
  // the same 6 is reported.
  expect(reported("typing", "6", terms("EXPRESS", 5))).toBe(false);
  expect(reported("plus", "5", terms("EXPRESS", 5))).toBe(true);
  // Without a SKU it is the other way round: the plus that brings a stock notice is kept back, and
  // typing is reported.
  expect(reported("plus", "5", terms("", 5, anySku))).toBe(false);
  expect(reported("typing", "6", terms("", 5, anySku))).toBe(true);
});
