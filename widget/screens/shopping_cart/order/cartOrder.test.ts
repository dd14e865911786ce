/*
 * Checks how ticked lines become an order, with one courier line and two lines of the same store,
 * and where the limit for an order begins to refuse.
 */
import { expect, test } from "vitest";
import { inStore, sampleActivity, sampleLines, samplePromotion } from "../samples";
import { cartOrder, overLimit } from "./cartOrder";

test("an order carries numbers, the carriers' list texts, and each line the promotions it was priced with", () => {
  const { request, stock } = cartOrder({
    ticked: sampleLines({ quantity: 2 }, inStore("A"), inStore("A")),
    promotions: [
      samplePromotion({ activities: [sampleActivity("1")] }),
      samplePromotion({ ...inStore("A"), activities: [sampleActivity("2")] }),
    ],
    gifts: [],
    userId: "77",
    now: 1_700_000_000_123,
  });
  expect(request.products[0]).toMatchObject({ quantity: 2, cartId: "1", noStockPickup: "Y", saleEquipment: "" });
  expect(request.products[1]).toMatchObject({ noStockPickup: "N", distributionId: "A" });
  expect(stock[0]?.quantity).toBe("2");
  // One group for each line and promotion that match, not one for each promotion: the two lines in
  // store A name activity 2 twice.
  expect(request.activities.map(({ distributionId, activity }) => [distributionId, activity[0]?.id])).toEqual([
    ["", "1"],
    ["A", "2"],
    ["A", "2"],
  ]);
});

// The limit itself is still allowed, one kopeck more is not, and without a limit even 99999
// passes.
test.each([
  [5000, 5000, false],
  [5000.01, 5000, true],
  [99999, undefined, false],
])("an order of %s with the limit %s is refused: %s", (total, limit, refused) => {
  expect(overLimit(total, limit)).toBe(refused);
});
