/*
 * Checks which earlier try has to be looked up before orders are sent again, and how far a look-up
 * that finds nothing can be believed. A page's memory is the module state of lostTry.ts, so
 * loading that module anew plays a new page, while app.shared of the fake app carries over what
 * the old one stored. Time moves only where a test advances or sets the fake clock.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { Placing } from "../../../records/checkout";
import { app } from "../../../script/app";
import { world } from "../../../script/app.fake";
import { sampleLine, sampleOrder } from "../tempOrders/sampleOrder";
import type { Outcome } from "./findPlaced";
import { formalOrder, noInvoice } from "./formalOrder";

vi.mock("../../../script/app", () => import("../../../script/app.fake"));

const second = 1000;

/** What this page knows is gone once the system throws it away; what is stored stays. */
function openPage() {
  // With the module cache emptied, the import runs lostTry.ts again: `lost` is undefined once more
  // and `sentBefore` is read anew. What an old page is meant to have stored must therefore be in
  // app.shared before this call.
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
  // A try that has only begun is not lost: just loseTry, or a page thrown away, makes it count.
  expect(await lostTry(placing())).toBeUndefined();
  const first = beginTry(placing());
  vi.advanceTimersByTime(5 * second);
  loseTry(first);
  const later = placing();
  loseTry(beginTry(later));
  const lost = await lostTry(placing());
  // The lost try is the latest one, but its time runs from the first: beginTry hands on `elapsed`
  // of the try lost before it, so 5 s and not 0.
  expect(lost).toMatchObject({ what: later, unanswered: true });
  expect(lost?.elapsed()).toBe(5 * second);
});

test.each([
  ["the same orders", "test_win", "70001", 20 * second],
  ["other orders", "test_win", "70002", undefined],
  ["the same orders in another window", "settlement_win", "70001", undefined],
])("a page that was thrown away had sent %s", async (_, window, tempId, elapsed) => {
  // Stored by window, as beginTry does it. Both the window and the ids of the orders must match,
  // which only the first row does.
  app.shared.set("placings", { [window]: placing(tempId) });
  vi.advanceTimersByTime(20 * second);
  const lost = await (await openPage()).lostTry(placing());
  expect(lost?.elapsed()).toBe(elapsed);
});

test("what a thrown away page had sent no longer counts once a newer try is lost", async () => {
  (await openPage()).beginTry(placing());
  const { beginTry, loseTry, lostTry } = await openPage();
  // This makes the stored try the lost one. The newer try then replaces it, and as `lost` is set,
  // the last call does not go back to the stored one.
  await lostTry(placing());
  const newer = loseTry(beginTry(placing()));
  expect(await lostTry(placing())).toBe(newer);
});

const found: Outcome = {
  placed: { orderId: ["81"], parentId: "80", payIntervalMills: 5, payDeadline: 6, sourceOfAmount: "FULL_PAY" },
};

/**
 * A try that gets no answer for so many seconds. From 10 s on loseTry marks it as `ranOut`, so the
 * row with ten seconds sits right on that limit.
 */
const takes = (seconds: number) => async () => {
  const { beginTry, loseTry } = await openPage();
  const sent = beginTry(placing());
  vi.advanceTimersByTime(seconds * second);
  return loseTry(sent);
};
const thrownAway = async () => {
  (await openPage()).beginTry(placing());
  return (await openPage()).lostTry(placing());
};
/**
 * An hour back makes the difference to creationTime negative. lostTry takes its absolute value,
 * 3600 s; otherwise the try would seem just sent and stay undecided until the clock had caught up.
 */
const setBack = async () => {
  const lost = await thrownAway();
  vi.setSystemTime(Date.now() - 3600 * second);
  return lost;
};

// The last number is the seconds that pass after the loss. 30 + 59 = 89 s is still undecided and
// 30 + 60 = 90 s is not, which pins down the limit of longestRequest plus a minute. A try lost
// after 1 s never ran out, so "not placed" holds at once.
test.each([
  ["which was lost at once", takes(1), 0, "not placed"],
  ["which a gateway gave up after ten seconds", takes(10), 0, undefined],
  ["which ran out of time", takes(30), 0, undefined],
  ["which ran out of time 59 s ago", takes(30), 59, undefined],
  ["which ran out of time a minute ago", takes(30), 60, "not placed"],
  ["of a page that was thrown away", thrownAway, 20, undefined],
  ["of a page that was thrown away some time ago", thrownAway, 90, "not placed"],
  ["of a page that was thrown away before the clock was set back", setBack, 0, "not placed"],
])("no order is listed after a try %s", async (_, lose, secondsLater, outcome) => {
  const lost = await lose();
  vi.advanceTimersByTime(secondsLater * second);
  const { outcomeOf } = await openPage();
  expect(lost && outcomeOf(lost, "not placed")).toBe(outcome);
  // Orders that were found count at any time. This also fails if `lost` is undefined, which the
  // line above would let pass in the rows that expect undefined.
  expect(lost && outcomeOf(lost, found)).toBe(found);
});

test("the payment begun last before the first try isn't its own, but for a page that was thrown away it may be", async () => {
  app.shared.set("orderId", "70");
  const { beginTry, loseTry } = await openPage();
  loseTry(beginTry(placing()));
  app.shared.set("orderId", "80");
  // The second try keeps "70" from the first: "80" may already be the payment of these very
  // orders.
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
  // traceOf copies fields by name, so these extra ones must not reach the storage at any level of
  // the order.
  expect(JSON.stringify(app.shared.get("placings"))).not.toContain("private");
  const known = { price: order.price, payMethod: "online", orders: [{ products: [line] }] };
  expect((await (await openPage()).lostTry(placing()))?.what.orders).toMatchObject([known]);
});
