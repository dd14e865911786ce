/*
 * Checks the order and the names of the colours that `readSkus` returns.
 */
import { expect, test } from "vitest";
import { readSkus } from "./skus";

test("whole colour numbers come first, and a colour keeps its first name", () => {
  // The second "69" is entry 3, so its name `c3` must not appear.
  const sent = ["69", "09", "10", "69", "01"].map((colorNo, at) => ({
    productId: at + 1,
    colorNo,
    styleText: `c${at}`,
  }));
  expect(readSkus(sent).colours.map(({ value, name }) => `${value} ${name}`)).toEqual([
    "10 c2",
    "69 c0",
    "09 c1",
    "01 c4",
  ]);
});
