/*
 * Runs `pushRecent` on lists of one-letter codes, oldest first: opening E on ABCD drops A and
 * keeps BCDE.
 */
import { expect, test } from "vitest";
import { pushRecent } from "./recent";

test.each([
  ["", "A", "", "A"],
  ["A", "A", "", "A"],
  ["AB", "A", "B", "BA"],
  ["ABCD", "E", "ABCD", "BCDE"],
  ["ABCD", "C", "ABD", "ABDC"],
])("stored %j, opening %s shows %j and keeps %j", (stored, opened, shown, kept) => {
  expect(pushRecent([...stored], opened)).toEqual({ shown: [...shown], kept: [...kept] });
});
