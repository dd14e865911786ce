import { expect, test } from "vitest";
import { firstGap } from "./gaps";

const missingGift = { activityId: "7", productCode: "M100121", productName: "", giftAll: [] };
const nothing = { tickOpen: true, hasAddress: false, missingGift, hasCarrier: false };

test("what an order lacks is asked for from the top of the page down, an open tick before all", () => {
  const order = [
    nothing,
    { ...nothing, tickOpen: false },
    { ...nothing, tickOpen: false, hasAddress: true },
    { ...nothing, tickOpen: false, hasAddress: true, missingGift: undefined },
    { tickOpen: false, hasAddress: true, missingGift: undefined, hasCarrier: true },
  ];
  expect(order.map((settled) => firstGap(settled)?.at)).toEqual(["tick", "address", "gift", "carrier", undefined]);
});
