/*
 * Checks how the lost answer to a placing is rebuilt from the customer's orders. `placedAs` is
 * tested directly on lists of records; `findPlaced` runs against a mocked request function whose
 * answers each case sets per endpoint. The cases share one moment, `now`, and one first try two
 * minutes before it.
 */
import { expect, test, vi } from "vitest";
import type { OrderRecord } from "../../../records/orders";
import * as api from "../../../script/backend/endpoints";
import { sampleLine, sampleOrder } from "../tempOrders/sampleOrder";
import { findPlaced, placedAs, readPlaced } from "./findPlaced";

/**
 * Vitest moves `vi.mock` above the imports; `vi.hoisted` takes the map along, so that the mock can
 * close over it.
 */
const { answers } = vi.hoisted(() => ({ answers: new Map<unknown, unknown>() }));
// Only the endpoint picks the answer; path and body are ignored.
vi.mock("../../../script/backend/requests", () => ({ newDataRequest: async (asked: unknown) => answers.get(asked) }));

const line = (productId: string, quantity: number, isGift = "N") => ({ productId, quantity, isGift, status: "UNPAID" });
const now = Date.UTC(2024, 4, 7);
const phoneTime = now - 24 * 3_600_000;
/**
 * With the leeway of 60,000 ms, orders made up to 180,000 ms before `now` count as recent. An
 * order whose time equals `creationTime` counts too, however old it looks.
 */
const tried = { msAgo: 120_000, creationTime: phoneTime };
const placed = (account: number, details: object[], more: Partial<OrderRecord> = {}) =>
  ({
    ...{ orderId: "81", parentId: "80", payIntervalMills: 5, payDeadline: 6 },
    ...{ creationTime: now, distribution: "EXPRESS", payMethod: "online", price: { account }, details, ...more },
  }) as OrderRecord;

const order = sampleOrder({}, [sampleLine({ productId: "1", quantity: 2 }), sampleLine({ productId: "2" })]);

test("a placed order is known again by its goods and its sum, whatever gift it came with", () => {
  // Both sides sort to "1×2,2×1" once the gift "9" is dropped, so the order of the lines doesn't
  // matter.
  expect(placedAs([order], [placed(3882, [line("2", 1), line("1", 2), line("9", 1, "Y")])], tried, now)).toEqual({
    orderId: ["81"],
    parentId: "80",
    payIntervalMills: 5,
    payDeadline: 6,
    sourceOfAmount: "FULL_PAY",
  });
});

const all = [line("1", 2), line("2", 1)];

// Each row departs from a matching order in one respect. The sum is off by one kopeck, and 180,001
// ms is a single millisecond past the limit.
test.each([
  ["another sum", placed(3882.01, all)],
  ["other pieces", placed(3882, [line("1", 1), line("2", 2)])],
  ["fewer goods", placed(3882, [line("1", 2)])],
  ["one from before the first try", placed(3882, all, { creationTime: now - 180_001 })],
  ["the one whose payment was begun before", placed(3882, all, { parentId: "70" })],
  ["one paid on delivery", placed(3882, all, { payMethod: "cash" })],
  ["no order at all", undefined],
])("%s is another purchase, which must not be paid for this one", (_, other) => {
  expect(placedAs([order], other ? [other] : [], { ...tried, paidBefore: "70" }, now)).toBeUndefined();
});

test("an order for a store is known again whatever way to pay was named, and a pre-sale whatever sum", () => {
  const forStore = { ...order, distribution: "PICKUP", payMethod: "cash" } as const;
  expect(placedAs([forStore], [placed(3882, all, { distribution: "PICKUP" })], tried, now)).toBeDefined();
  // The empty object is truthy, which is enough to skip the comparison of sums.
  expect(placedAs([order], [placed(29_990, all, { presaleActivityInfo: {} })], tried, now)).toBeDefined();
});

test("several orders are known again in their own order, and only all of them in one batch", () => {
  const inStore = { ...order, distribution: "PICKUP" as const };
  const forCourier = placed(3882, all, { payDeadline: 0 });
  const forStore = placed(3882, all, { orderId: "82", distribution: "PICKUP" });
  const orders = [order, inStore];
  // The ids follow `orders`, not the list, which has the store's order first. The deadline 6 is
  // the store's, since the courier's is 0.
  expect(placedAs(orders, [forStore, forCourier], tried, now)).toMatchObject({ orderId: ["81", "82"], payDeadline: 6 });
  expect(placedAs(orders, [forStore, { ...forCourier, parentId: "70" }], tried, now)).toBeUndefined();
  // One record can't stand for two equal orders: the second finds only the store's, whose
  // distribution differs.
  expect(placedAs([order, order], [forCourier, forStore], tried, now)).toBeUndefined();
});

const minutesAgo = (minutes: number, more = {}) => placed(3882, all, { creationTime: now - minutes * 60_000, ...more });
/** Tells the time: an hour was left to pay when the list was sent. */
const unpaid = placed(1, [], { status: "UNPAID", payDeadline: now + 3_600_000, payIntervalMills: 3_600_000 });
const list = (resp: OrderRecord[], sentAt?: number) => ({ success: true, resp, sentAt });
const kept = { success: true, resp: [{}] };
const dropped = { success: false, resp: [] };

// Where neither `sentAt` nor an unpaid order tells the time, `placedAs` gets no lower limit and
// accepts any age. `findPlaced` then compares with the phone's clock: 2 minutes lie within the 3
// allowed, while 10 minutes in either direction leave the outcome unknown.
test.each([
  ["a new order, though its temporary one is kept", list([unpaid, minutesAgo(2)], now), kept, "placed"],
  ["one dated by the phone, which is a day behind", list([minutesAgo(24 * 60)], now), kept, "placed"],
  ["no such order yet", list([unpaid], now), kept, "not placed"],
  ["an equal order of ten minutes ago", list([minutesAgo(10)], now), kept, "not placed"],
  ["the same, by the time that an unpaid order tells", list([minutesAgo(10), unpaid]), kept, "not placed"],
  ["a new order, and only the phone to tell the time", list([minutesAgo(2)]), kept, "placed"],
  ["an equal order that is too old only by the phone", list([minutesAgo(10)]), kept, "unknown"],
  ["an equal order, and a phone whose clock is behind it", list([minutesAgo(-10)]), kept, "unknown"],
  ["no equal order, and only the phone to tell the time", list([placed(1, [])]), kept, "not placed"],
  ["a list that could not be read", dropped, kept, "unknown"],
  ["neither the order nor its temporary one", list([unpaid], now), dropped, "unknown"],
])("two minutes after the first try there is %s", async (_, listed, temporary, outcome) => {
  // The phone's clock is `Date.now()`, so it has to stand at `now` for the rows that fall back on
  // it.
  vi.setSystemTime(now);
  answers.set(api.queryForUserOrders, listed).set(api.tempOrders, temporary);
  const found = await findPlaced([order], tried);
  // `undefined` means that nothing could be found out, which must stay distinct from "not placed".
  expect(typeof found === "object" ? "placed" : (found ?? "unknown")).toBe(outcome);
});

// Both a first order id and a parent id are needed; each row lacks at least one of them.
test.each([undefined, {}, { orderId: [], parentId: "80" }, { orderId: ["81"] }])("%j is no answer", (sent) => {
  expect(readPlaced(sent)).toBeUndefined();
});
