/*
 * Checks both directions of the talk with the back end: how ticked lines are grouped into its
 * requests, and how its answers become missing pieces, a total, promotions and gifts.
 */
import { expect, test } from "vitest";
import { inStore, sampleActivity, sampleLine, sampleLines, samplePromotion } from "../samples";
import { activitiesOf, bundleRequest, giftOffers, lackingPieces, promotionRequest, totalOf } from "./promotions";

test("lines are priced together by store and transfer, whatever their product is listed as", () => {
  // Five lines: two in store A with transfer, one there without, and two by courier, of which one
  // has another `approval`.
  const request = promotionRequest(
    sampleLines(inStore("A", "Y"), inStore("A"), { summary: { approval: "AUTOLIST" } }, inStore("A", "Y"), {
      quantity: 3,
    }),
    false,
  );
  // Groups stand in the order in which their first line came, so the fourth line joins the first
  // group and the last one joins the courier's.
  expect(
    request.map(({ distribution, noStockPickup, goods }) => [
      distribution,
      noStockPickup,
      goods.map((g) => g.quantity),
    ]),
  ).toEqual([
    ["PICKUP", "Y", [1, 1]],
    ["PICKUP", "N", [1]],
    ["EXPRESS", undefined, [1, 3]],
  ]);
});

test("the bundle check asks for the products of the bundle, and a missing number means complete", () => {
  const bundleInfo = { bundledId: "17", bundledName: "", bundledNumber: 2, line: [], productId: "5", productCode: "P" };
  // The first line has no bundle and yields no item. The others send the bundle's own product, not
  // the line's.
  expect(bundleRequest(sampleLines({}, { bundleInfo, quantity: 2 }, { ...inStore("A"), bundleInfo }))).toEqual([
    { productId: "5", productCode: "P", quantity: 2, distribution: "EXPRESS", distributionId: "" },
    { productId: "5", productCode: "P", quantity: 1, distribution: "PICKUP", distributionId: "A", noStockPickup: "N" },
  ]);
  const express = { distribution: "EXPRESS", distributionId: "", noStockPickup: "" } as const;
  // The same bundle in two places: the keys must differ by place, or the second entry would
  // replace the first and one value would be left.
  const lacking = lackingPieces([
    { ...express, bundledId: "17", alsoNeedBuy: 1 },
    { ...express, ...inStore("A"), bundledId: "17", alsoNeedBuy: null },
  ]);
  expect([...lacking.values()]).toEqual([1, 0]);
});

test("amounts are added up to the kopeck, promotions named once, gifts only with the courier's goods", () => {
  const gift = { activityId: "9", productCode: "M100121", productName: "Сумка", giftAll: [] };
  const results = [
    samplePromotion({
      activityPrice: { transfer: "100.5" },
      activities: [sampleActivity("1"), sampleActivity("2")],
      gifts: [gift],
    }),
    samplePromotion({ activityPrice: { transfer: 200 }, activities: [sampleActivity("2"), sampleActivity("3")] }),
    samplePromotion({ ...inStore("A"), activities: [sampleActivity("4")], gifts: [gift] }),
  ];
  // 100.5 comes as a string and 200 as a number: 10050 and 20000 kopecks make 30050, which is
  // 300.50.
  expect(totalOf(results).toFixed(2)).toBe("300.50");
  // Activity 2 is in both courier results and is kept once, at its first place.
  expect(activitiesOf(results, sampleLine()).map(({ id }) => id)).toEqual(["1", "2", "3"]);
  // The result for store A is one without transfer, so a line with transfer there gets nothing
  // from it.
  expect(activitiesOf(results, sampleLine(inStore("A", "Y")))).toEqual([]);
  expect(giftOffers(results)).toHaveLength(1);
});
