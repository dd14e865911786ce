import { expect, test } from "vitest";
import type { Drag } from "../../../ui/fields/drag";
import { sliderpass } from "./sliderpass";

const key = "0123456789abcdef0123456789abcdef";
const drag: Drag = {
  beganAt: 1700000000923,
  endedAt: 1700000001456,
  left: 15,
  width: 345,
  points: [
    [35, 210],
    [180, 212],
    [341, 211],
  ],
};

test("is what the member service expects, byte for byte", () => {
  expect(sliderpass(drag, key)).toBe(
    "UbpOvkJKlI68ZmOYPqzz1CEnOsWtQhRYetZvfVRIcKGKv0OV7tNeyMv/ECrFK1nfUOOi2oMjOdRUuFpdA1HJy665rClZ8LOpOLHRhR2wVSDOAZBxZLf04+5+1evZwSylhRe0MZ33vnrk3VgNC5LKyw==",
  );
});

test("a proof that fills its last block is not padded", () => {
  const bytes = (left: number) => atob(sliderpass({ ...drag, left }, key) ?? "").length;
  expect([bytes(15.0625), bytes(15.03125)]).toEqual([112, 128]);
});

test("a key of another length makes none", () => expect(sliderpass(drag, "short")).toBeUndefined());
