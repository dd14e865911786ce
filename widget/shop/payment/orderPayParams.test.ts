/*
 * Checks the object that orderPayParams builds for one order with two lines, once for each of two
 * paying pages.
 */
import { expect, test } from "vitest";
import { sampleLine, sampleOrder } from "../checkout/tempOrders/sampleOrder";
import { orderPayParams } from "./orderPayParams";

test("the host hears what was placed and how many pieces it holds", () => {
  const placed = {
    orderId: ["81"],
    parentId: "80",
    payIntervalMills: 5,
    sourceOfAmount: "FULL_PAY",
    payDeadline: 6,
  } as const;
  // The second quantity is a string on purpose: without the conversion, 2 + "3" would give "23"
  // and not 5.
  const order = sampleOrder({}, [sampleLine({ quantity: 2 }), sampleLine({ quantity: "3" as unknown as number })]);
  expect(orderPayParams({ ...placed, orderId: ["81"] }, [order], "order_details_ems")).toEqual({
    orderId: ["81"],
    parentId: "80",
    hasPickUp: false,
    codeFlag: true,
    payIntervalMills: 5,
    sourceOfAmount: "FULL_PAY",
    orderInfo: { quantity: 5 },
  });
  const inStore = orderPayParams({ ...placed, orderId: ["81"] }, [order], "order_details_zt");
  expect(inStore.hasPickUp).toBe(true);
  // The key must be absent altogether; toEqual would let an undefined one pass.
  expect(inStore).not.toHaveProperty("codeFlag");
});
