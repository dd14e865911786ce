/*
 * Checks the texts for distances and opening hours, mostly at their edges.
 */
import { expect, test } from "vitest";
import { pointDistance, workHours } from "./pickPoint";

// 1299 / 100 is 12.99: rounded 13 tenths, cut 12. Null parses to NaN, which fails the check for
// zero or more.
test.each([
  [999.6, "999м", "999м"],
  ["1000", "1.0км", "1.0км"],
  [1250, "1.3км", "1.2км"],
  [1299, "1.3км", "1.2км"],
  [12345, "12.3км", "12.3км"],
  [0, "0м", "0м"],
  [-1, "", ""],
  [null, "", ""],
])("%s metres read «%s» on the map and «%s» on the order", (metres, rounded, cut) => {
  expect([pointDistance(metres, "rounded"), pointDistance(metres, "cut")]).toEqual([rounded, cut]);
});

test.each([
  [undefined, ""],
  ["a", "a"],
  ["a,b,c", "a     b\nc"],
  [["a", "b", "c", "d"], "a     b\nc     d"],
])("the hours %j", (hours, text) => expect(workHours(hours)).toBe(text));
