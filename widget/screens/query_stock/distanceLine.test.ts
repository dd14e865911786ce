/*
 * Checks that kilometres are cut, not rounded, and that a missing distance gives an empty line.
 */
import { expect, test } from "vitest";
import { distanceLine } from "./distanceLine";

test.each([
  [999.6, "999.6м от вас"],
  [0, "0м от вас"],
  [1000, "1.0км от вас"],
  ["1299.56", "1.2км от вас"],
  [12345, "12.3км от вас"],
  [null, ""],
  ["null", ""],
  [undefined, ""],
])("%o", (distance, line) => {
  expect(distanceLine(distance)).toBe(line);
});
