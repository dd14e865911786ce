/*
 * Checks the way from ticked cart lines to the back end and back: how lines are gathered into
 * promotion and bundle requests, how the priced results become a total, a list of promotions and
 * gift offers, and how an order is put together from both. Lines and results are built from small
 * samples, of which a test names only what matters to it. The limit on the amount of an order is
 * checked on its own at the end.
 */
import { expect, test } from "vitest";
import type { PromotionResult } from "../../records/cart";
import { cartOrder, overLimit } from "./cartOrder";
import { activitiesOf, bundleRequest, giftOffers, lackingPieces, promotionRequest, totalOf } from "./promotions";
import { type SampleChange, sampleLine } from "./sampleLine";

/**
 * Numbers the lines from "1" in the order given, unless a change brings its own `cartId`. The
 * quantity stands beside the line as well, and is 1 where the change names none.
 */
const ticked = (...lines: SampleChange[]) =>
  lines.map((line, place) => ({
    line: sampleLine({ cartId: String(place + 1), ...line }),
    quantity: line.quantity ?? 1,
  }));
const inStore = (id: string, noStockPickup: "Y" | "N") =>
  ({ distribution: "PICKUP", distributionId: id, noStockPickup }) as const;

/**
 * The change is spread last, so a field it names replaces the whole default, lists included.
 * Without a change this is a courier's result with no promotions, no gifts and a price of 0.
 */
function result(change: Partial<PromotionResult>): PromotionResult {
  const { productDetailInfo } = sampleLine().productDetail;
  return {
    distribution: "EXPRESS",
    distributionId: "",
    noStockPickup: "",
    activities: [],
    products: [{ productDetailInfo }],
    gifts: [],
    activityPrice: { transfer: 0 },
    ...change,
  };
}
const activity = (id: string) => ({ id, activityName: id, isFreeExpressActivity: "N" as const });
const gift = { activityId: "9", productCode: "M100121", productName: "Сумка", giftAll: [] };

// Five lines make three requests. The first and fourth share store A with "Y", the second stands
// alone for its "N", and the third and fifth go together by courier although one of them is listed
// as AUTOLIST.
test("lines are priced together by store and transfer, whatever their product is listed as", () => {
  const request = promotionRequest(
    ticked(inStore("A", "Y"), inStore("A", "N"), { summary: { approval: "AUTOLIST" } }, inStore("A", "Y"), {
      quantity: 3,
    }),
    false,
  );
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

// The first line has no bundle and is left out of the request. In the answer a null `alsoNeedBuy`
// counts as 0, so nothing more has to be bought for that bundle.
test("the bundle check asks for the products of the bundle, and a missing number means complete", () => {
  const bundleInfo = { bundledId: "17", bundledName: "", bundledNumber: 2, line: [], productId: "5", productCode: "P" };
  expect(bundleRequest(ticked({}, { bundleInfo, quantity: 2 }, { ...inStore("A", "N"), bundleInfo }))).toEqual([
    { productId: "5", productCode: "P", quantity: 2, distribution: "EXPRESS", distributionId: "" },
    { productId: "5", productCode: "P", quantity: 1, distribution: "PICKUP", distributionId: "A", noStockPickup: "N" },
  ]);
  const express = { distribution: "EXPRESS", distributionId: "", noStockPickup: "" } as const;
  const lacking = lackingPieces([
    { ...express, bundledId: "17", alsoNeedBuy: 1 },
    { ...express, ...inStore("A", "N"), bundledId: "17", alsoNeedBuy: null },
  ]);
  expect([...lacking.values()]).toEqual([1, 0]);
});

// The price may come as text or as a number: "100.5" and 200 make 300.50. Promotion "2" stands in
// two courier results but is named once, and the gift of the pickup result is not offered, which
// leaves one.
test("amounts are added up to the kopeck, promotions named once, gifts only with the courier's goods", () => {
  const results = [
    result({ activityPrice: { transfer: "100.5" }, activities: [activity("1"), activity("2")], gifts: [gift] }),
    result({ activityPrice: { transfer: 200 }, activities: [activity("2"), activity("3")] }),
    result({ ...inStore("A", "N"), activities: [activity("4")], gifts: [gift] }),
  ];
  expect(totalOf(results).toFixed(2)).toBe("300.50");
  expect(activitiesOf(results, sampleLine()).map(({ id }) => id)).toEqual(["1", "2", "3"]);
  expect(activitiesOf(results, sampleLine(inStore("A", "Y")))).toEqual([]);
  expect(giftOffers(results)).toHaveLength(1);
});

// The second and third lines are both priced by the result of store A, so promotion "2" is sent
// twice, once for each line. The quantity is a number among the products and a text in the stock
// list.
test("an order carries numbers, the carriers' list texts, and each line the promotions it was priced with", () => {
  const { request, stock } = cartOrder({
    ticked: ticked({ quantity: 2 }, inStore("A", "N"), inStore("A", "N")),
    promotions: [
      result({ activities: [activity("1")] }),
      result({ ...inStore("A", "N"), activities: [activity("2")] }),
    ],
    gifts: [],
    userId: "77",
    now: 1_700_000_000_123,
  });
  expect(request.products[0]).toMatchObject({ quantity: 2, cartId: "1", noStockPickup: "Y", saleEquipment: "" });
  expect(request.products[1]).toMatchObject({ noStockPickup: "N", distributionId: "A" });
  expect(stock[0]?.quantity).toBe("2");
  expect(request.activities.map(({ distributionId, activity }) => [distributionId, activity[0]?.id])).toEqual([
    ["", "1"],
    ["A", "2"],
    ["A", "2"],
  ]);
});

// An amount equal to the limit still passes, 0.01 more is refused, and without a limit no amount
// is.
test.each([
  [5000, 5000, false],
  [5000.01, 5000, true],
  [99999, undefined, false],
])("an order of %s with the limit %s is refused: %s", (total, limit, refused) => {
  expect(overLimit(total, limit)).toBe(refused);
});
