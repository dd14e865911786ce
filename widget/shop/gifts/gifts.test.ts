/*
 * Checks how a chosen gift replaces an earlier one and which open gift comes next, on offers that
 * differ only in their activity.
 */
import { expect, test } from "vitest";
import type { GiftOffer } from "../../records/goods";
import { chosenGift, missingGift, takeGift, upsertGift } from "./gifts";

function offer(activityId: string): GiftOffer {
  const sku = { productName: "Сумка", colorCode: "09", sizeAlias: "M", quantity: 1 };
  return {
    activityId,
    productCode: "M100121",
    productName: "Сумка",
    giftAll: [
      { ...sku, productId: "1", colorAlias: "тёмно синий" },
      { ...sku, productId: "2", colorAlias: "белый", quantity: 2 },
    ],
  };
}

/**
 * An index outside the offer's two SKUs throws, so a wrong test setup can't pass as a missing
 * gift.
 */
const take = (from: GiftOffer, place: number) => {
  const sku = from.giftAll[place];
  if (!sku) throw new Error("no such SKU");
  return takeGift(from, sku, "");
};

test("a second choice for the same gift replaces the first, also when its activity comes as a number", () => {
  const first = take(offer("7"), 0);
  // The cast lets a number stand where the type promises a string.
  const again = { ...take(offer("7"), 1), activityId: 7 as unknown as string };
  const other = take(offer("8"), 0);
  const chosen = upsertGift(upsertGift([first], other), again);
  // The new choice takes over index 0, and the gift of activity 8 stays behind it.
  expect(chosen.map((gift) => gift.productId)).toEqual(["2", "1"]);
  expect(chosenGift(offer("7"), chosen)?.quantity).toBe(2);
});

test("the customer is led to the first gift, then to the last one left open", () => {
  const offers = [offer("1"), offer("2"), offer("3")];
  const chosen = (...ids: string[]) => offers.filter((o) => ids.includes(o.activityId)).map((o) => take(o, 0));
  expect(missingGift(offers, [])?.activityId).toBe("1");
  // Activities 2 and 3 are open, two of three, so the last one is named.
  expect(missingGift(offers, chosen("1"))?.activityId).toBe("3");
  expect(missingGift(offers, chosen("1", "2", "3"))).toBeUndefined();
  // Without offers, both lengths are 0 and the first of the empty list is undefined.
  expect(missingGift([], [])).toBeUndefined();
});
