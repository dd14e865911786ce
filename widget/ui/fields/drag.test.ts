/*
 * Pins how the knob is held within its track, and that only passing the end completes.
 */
import { expect, test } from "vitest";
import { knobUnder } from "./drag";

test.each([
  ["before the start", 5, 0, false],
  ["on the way", 120, 100, false],
  ["exactly at the end", 325, 305, false],
  ["beyond the end", 326, 305, true],
])("a finger %s", (_, x, offset, complete) => {
  // The end is 345 - 40 = 305: at 325 the offset equals it, which isn't beyond.
  expect(knobUnder(x, 345, 40)).toEqual({ offset, complete });
});
