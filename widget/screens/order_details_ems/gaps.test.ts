/*
 * Checks the order in which `firstGap` names gaps, by mending them one at a time.
 */
import { expect, test } from "vitest";
import { firstGap } from "./gaps";

const missingGift = { activityId: "7", productCode: "M100121", productName: "", giftAll: [] };
const nothing = { tickOpen: true, lacks: "point" as const, missingGift, hasPayment: false, hasCarrier: false };

test("what an order lacks is asked for from the top of the page down, an open tick before all", () => {
  const steps = [
    {},
    { tickOpen: false },
    { lacks: undefined },
    { missingGift: undefined },
    { hasPayment: true },
    { hasCarrier: true },
  ];
  // Steps add up: round 0 merges only `{}`, so "tick" is named; round 2 has also closed the tick
  // and `lacks`, so "gift" is next.
  const gaps = steps.map((_, done) => firstGap(Object.assign({ ...nothing }, ...steps.slice(0, done + 1)))?.at);
  expect(gaps).toEqual(["tick", "point", "gift", "payment", "carrier", undefined]);
});
