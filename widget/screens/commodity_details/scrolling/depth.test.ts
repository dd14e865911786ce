/*
 * Checks from which offset a depth counts as seen.
 */
import { expect, test } from "vitest";
import { depthsReached } from "./depth";

// For 25 it is 1000 - 700 = 300; 3299.5 is rounded up to 3300 and reaches 100.
test.each([
  [299, []],
  [300, [25]],
  [2300, [25, 50, 75]],
  [3299, [25, 50, 75]],
  [3299.5, [25, 50, 75, 100]],
])("at offset %d of 4000, with 700 in view", (offset, depths) => {
  expect(depthsReached({ content: 4000, visible: 700, offset })).toEqual(depths);
});
