/*
 * Checks where each badge is hidden or shortened: a cart shows its number up to 99, messages only
 * up to 98, so 40 + 59 gives "99+".
 */
import { expect, test } from "vitest";
import { cartBadge, messagesBadge } from "./badges";

test.each([
  ["7", "7"],
  ["99", "99"],
  ["100", "‧‧‧"],
  ["0", ""],
  ["-1", ""],
  ["error", ""],
])("a cart of %s shows %j", (count, badge) => {
  expect(cartBadge(count)).toBe(badge);
});

test.each<[(number | string)[], string]>([
  [[40, "58"], "98"],
  [["40", 59], "99+"],
  [[0, 0], ""],
  [[], ""],
])("unread messages %j show %j", (counts, badge) => {
  expect(messagesBadge(counts.map((unReadCount) => ({ unReadCount })))).toBe(badge);
});
