/*
 * Checks when an order record counts as the placed form of a temporary order, and what is then
 * returned for paying it.
 */
import { expect, test, vi } from "vitest";
import type { OrderRecord } from "../../records/orders";
import { placedAs } from "./findPlaced";
import { sampleLine, sampleOrder } from "./sampleOrder";

// Vitest hoists this above the imports, so an empty module stands in for the requests before
// `findPlaced` loads.
vi.mock("../../script/requests", () => ({}));

const line = (productId: string, quantity: number, isGift = "N") => ({ productId, quantity, isGift, status: "UNPAID" });
const placed = (account: number, details: object[]) =>
  ({ orderId: "81", parentId: "80", payIntervalMills: 5, payDeadline: 6, price: { account }, details }) as OrderRecord;

const order = sampleOrder({}, [sampleLine({ productId: "1", quantity: 2 }), sampleLine({ productId: "2" })]);

test("a placed order is known again by its goods and its sum, whatever gift it came with", () => {
  // The lines come in another order than in the checkout, and the gift "9" is ignored.
  expect(placedAs(order, placed(3882, [line("2", 1), line("1", 2), line("9", 1, "Y")]))).toEqual({
    orderId: ["81"],
    parentId: "80",
    payIntervalMills: 5,
    payDeadline: 6,
    sourceOfAmount: "FULL_PAY",
  });
});

// "Other pieces" swaps the quantities, so the total is still three and only a comparison by
// product tells them apart.
test.each([
  ["another sum", placed(3882.01, [line("1", 2), line("2", 1)])],
  ["other pieces", placed(3882, [line("1", 1), line("2", 2)])],
  ["fewer goods", placed(3882, [line("1", 2)])],
  ["no order at all", undefined],
])("%s is another purchase, which must not be paid for this one", (_, other) => {
  expect(placedAs(order, other)).toBeUndefined();
});
