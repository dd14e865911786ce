/*
 * Pins the proof of a drag to one fixed text, so that any change to field order, key handling or
 * encoding shows up.
 */
import { expect, test } from "vitest";
import type { Drag } from "../../ui/fields/drag";
import { sliderPass } from "./sliderPass";

const key = "0123456789abcdef0123456789abcdef";
const drag: Drag = {
  beganAt: 1700000000123,
  endedAt: 1700000001456,
  left: 15,
  width: 345,
  points: [
    [35, 210],
    [341, 211],
  ],
};

test("is what the coupon service expects, byte for byte", () => {
  expect(sliderPass(drag, key)).toBe(
    "v7nFkHHdEPbIovN7NXbpEukOgyLSLbO8RXqgvDOW/g7LC7+ON8sIVPQueRIcN1nGkdddxXMmGvRQrVAFGWO874S0NyhPlAc1SCMy7o67GGI=",
  );
});

// Dropping one digit leaves 31, which the check of the key's form refuses before any encryption.
test("a key of odd length makes none", () => expect(sliderPass(drag, key.slice(1))).toBeUndefined());
