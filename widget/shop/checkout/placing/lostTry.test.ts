import { beforeEach, expect, test, vi } from "vitest";
import type { Placing } from "../../../records/checkout";
import { app } from "../../../script/app";
import { world } from "../../../script/app.fake";
import { sampleLine, sampleOrder } from "../tempOrders/sampleOrder";
import { formalOrder, noInvoice } from "./formalOrder";

vi.mock("../../../script/app", () => import("../../../script/app.fake"));

const second = 1000;

/** What this page knows is gone once the system throws it away; what is stored stays. */
function openPage() {
  vi.resetModules();
  return import("./lostTry");
}

function placing(tempId = "70001"): Placing {
  const orders = [sampleOrder({ tempId })];
  return { orders, body: formalOrder({ orders, infos: [], invoice: noInvoice, flashCart: true, now: Date.now() }) };
}

beforeEach(() => {
  vi.useFakeTimers();
  world.forget();
});

test("only a try that got no answer has to be looked up, from the first one on", async () => {
  const { beginTry, loseTry, lostTry } = await openPage();
  beginTry(placing());
  expect(await lostTry(placing())).toBeUndefined();
  const first = beginTry(placing());
  vi.advanceTimersByTime(5 * second);
  loseTry(first);
  const later = placing();
  loseTry(beginTry(later));
  const lost = await lostTry(placing());
  expect(lost).toMatchObject({ what: later, unanswered: true });
  expect(lost?.elapsed()).toBe(5 * second);
});

test.each([
  ["the same orders", "test_win", "70001", 20 * second],
  ["other orders", "test_win", "70002", undefined],
  ["the same orders in another window", "settlement_win", "70001", undefined],
])("a page that was thrown away had sent %s", async (_, window, tempId, elapsed) => {
  app.shared.set("placings", { [window]: placing(tempId) });
  vi.advanceTimersByTime(20 * second);
  const lost = await (await openPage()).lostTry(placing());
  expect(lost?.elapsed()).toBe(elapsed);
});

test("the payment begun last before the first try isn't its own, but for a page that was thrown away it may be", async () => {
  app.shared.set("orderId", "70");
  const { beginTry, loseTry } = await openPage();
  loseTry(beginTry(placing()));
  app.shared.set("orderId", "80");
  expect(beginTry(placing()).paidBefore).toBe("70");
  const again = await openPage();
  await again.lostTry(placing());
  expect(again.beginTry(placing()).paidBefore).toBeUndefined();
});

test("what is stored of a try tells what was ordered, and nothing of who gets it", async () => {
  const her = { userName: "private", userPhone: "private", email: "private" };
  const part = { ...her, address: { address: "private" }, originAddress: { addressId: "12", street: "private" } };
  const line = sampleLine();
  const order = { ...sampleOrder({}, [{ ...line, ...her }], part), ...her };
  (await openPage()).beginTry({ ...placing(), orders: [order] });
  expect(JSON.stringify(app.shared.get("placings"))).not.toContain("private");
  const known = { price: order.price, payMethod: "online", orders: [{ products: [line] }] };
  expect((await (await openPage()).lostTry(placing()))?.what.orders).toMatchObject([known]);
});
