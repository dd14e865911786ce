/*
 * Checks the two readings of one text side by side: what stays in sight, and the digits that
 * count.
 */
import { expect, test } from "vitest";
import { typedNumber, wholeNumber } from "./wholeNumber";

test.each([
  ["1 500", "1500", "1500"],
  ["1\u00a0500 руб.", "1500", "1500"],
  ["1,5", "1,5", "1"],
  ["1999.99", "1999.99", "1999"],
  ["1,", "1,", "1"],
  [",5", ",5", ""],
  ["1,5,5", "1,5", "1"],
  ["x15", "", ""],
])("%j stands as %j and counts as %j", (text, inSight, counts) => {
  expect([typedNumber(text), wholeNumber(text)]).toEqual([inSight, counts]);
});

test("typed key by key it is the same number", () => {
  // Each key meets what the field kept of the keys before it, so a separator lost on the way would
  // show here.
  const type = (keys: string) => [...keys].reduce((field, key) => typedNumber(field + key), "");
  expect(["1,5", "1 500", "1 999,99"].map((keys) => wholeNumber(type(keys)))).toEqual(["1", "1500", "1999"]);
});
