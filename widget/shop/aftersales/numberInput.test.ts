/*
 * Pins what a quantity field and an amount field keep of the same typed text: leading digits, or
 * digits with one point.
 */
import { expect, test } from "vitest";
import { leadingDigits, onlyNumber } from "./numberInput";

test.each([
  ["1.5", "1", "1.5"],
  ["3a", "3", "3"],
  ["a3", "", "3"],
  ["..5", "", "5"],
  ["1..2.3", "1", "1.23"],
  ["12.", "12", "12."],
  ["99,90", "99", "99.90"],
  ["-1e3", "", "13"],
])("%s is the quantity %s and the amount %s", (typed, quantity, amount) => {
  expect([leadingDigits(typed), onlyNumber(typed)]).toEqual([quantity, amount]);
});
