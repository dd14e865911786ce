/*
 * Tests how a purchase becomes an order request and which window confirms the result. Both
 * functions are pure, so the tests pass plain data and need no mocks.
 */
import { expect, test } from "vitest";
import type { Distribution } from "../../records/cart";
import { buyNowOrder, type Purchase } from "./buyNow";
import { confirmationWindow } from "./confirmationWindow";

/**
 * Orders are counted over all groups, so two groups of one open the same window as one group of
 * two. Source "1" is the cart and "2" is buy now.
 */
const windows: [why: string, ids: string[][], way: Distribution, source: "1" | "2", window: string | undefined][] = [
  ["one by courier", [["1"]], "EXPRESS", "1", "order_details_ems_win"],
  ["one in a store", [["1"]], "PICKUP", "1", "order_details_zt_win"],
  ["several from the cart", [["1", "2"]], "PICKUP", "1", "settlement_win"],
  ["several groups from the cart", [["1"], ["2"]], "EXPRESS", "1", "settlement_win"],
  ["buy now confirms one, whatever the reply holds", [["1", "2"]], "EXPRESS", "2", "order_details_ems_win"],
  ["none", [[]], "EXPRESS", "1", undefined],
  ["no groups", [], "EXPRESS", "1", undefined],
];

test.each(windows)("%s", (_, ids, way, source, window) => {
  const groups = ids.map((tempIds) => ({ tempIds }));
  expect(confirmationWindow(groups, way, source)).toBe(window);
});

/**
 * A courier purchase that still carries a store and a transfer, so that the first half of the test
 * can show both being dropped.
 */
const dress: Purchase = {
  productCode: "M100101",
  productId: "1001010902",
  quantity: 3,
  price: 1990,
  distribution: "EXPRESS",
  store: "1002",
  byTransfer: true,
  scanned: false,
  freightTemplateId: "1",
};

test("a store and its transfer only go with a pick-up", () => {
  const [courier] = buyNowOrder(dress, 1_700_000_000_999).request.products;
  expect(courier).toMatchObject({ distributionId: "", quantity: 3 });
  expect(courier).not.toHaveProperty("noStockPickup");
  // The same goods as a pick-up: now the store must appear in the request and in the stock query
  // alike.
  const { request, stock } = buyNowOrder({ ...dress, distribution: "PICKUP" }, 1_700_000_000_999);
  expect(request.products[0]).toMatchObject({ distributionId: "1002", noStockPickup: "Y" });
  expect(stock[0]).toMatchObject({ storeId: "1002", quantity: 3 });
  // The time is cut down to the whole second, not rounded: the 999 ms are lost.
  expect(request.creationTime).toBe(1_700_000_000_000);
});
