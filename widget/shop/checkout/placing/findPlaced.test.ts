import { expect, test, vi } from "vitest";
import type { OrderRecord } from "../../../records/orders";
import { sampleLine, sampleOrder } from "../tempOrders/sampleOrder";
import { placedAs, readPlaced } from "./findPlaced";

vi.mock("../../../script/backend/requests", () => ({}));

const line = (productId: string, quantity: number, isGift = "N") => ({ productId, quantity, isGift, status: "UNPAID" });
const now = Date.UTC(2024, 4, 7);
const placed = (account: number, details: object[], more: Partial<OrderRecord> = {}) =>
  ({
    ...{ orderId: "81", parentId: "80", payIntervalMills: 5, payDeadline: 6 },
    ...{ creationTime: now, distribution: "EXPRESS", payMethod: "online", price: { account }, details, ...more },
  }) as OrderRecord;

const order = sampleOrder({}, [sampleLine({ productId: "1", quantity: 2 }), sampleLine({ productId: "2" })]);

test("a placed order is known again by its goods and its sum, whatever gift it came with", () => {
  expect(placedAs([order], [placed(3882, [line("2", 1), line("1", 2), line("9", 1, "Y")])], now)).toEqual({
    orderId: ["81"],
    parentId: "80",
    payIntervalMills: 5,
    payDeadline: 6,
    sourceOfAmount: "FULL_PAY",
  });
});

const all = [line("1", 2), line("2", 1)];

test.each([
  ["another sum", placed(3882.01, all)],
  ["other pieces", placed(3882, [line("1", 1), line("2", 2)])],
  ["fewer goods", placed(3882, [line("1", 2)])],
  ["an order of this morning", placed(3882, all, { creationTime: now - 3 * 60 * 60_000 })],
  ["one paid on delivery", placed(3882, all, { payMethod: "cash" })],
  ["no order at all", undefined],
])("%s is another purchase, which must not be paid for this one", (_, other) => {
  expect(placedAs([order], other ? [other] : [], now)).toBeUndefined();
});

test("several orders are known again in their own order, and only all of them in one batch", () => {
  const inStore = { ...order, distribution: "PICKUP" as const };
  const forCourier = placed(3882, all, { payDeadline: 0 });
  const forStore = placed(3882, all, { orderId: "82", distribution: "PICKUP" });
  const orders = [order, inStore];
  expect(placedAs(orders, [forStore, forCourier], now)).toMatchObject({ orderId: ["81", "82"], payDeadline: 6 });
  expect(placedAs(orders, [forStore, { ...forCourier, parentId: "70" }], now)).toBeUndefined();
  expect(placedAs([order, order], [forCourier, forStore], now)).toBeUndefined();
});

test.each([undefined, {}, { orderId: [], parentId: "80" }, { orderId: ["81"] }])("%j is no answer", (sent) => {
  expect(readPlaced(sent)).toBeUndefined();
});
