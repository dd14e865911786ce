/*
 * Checks that both operations which start an order turn pre-sale goods into a deposit order, and
 * refuse them before deposits open. They differ in the price sent along: the full 2999 or the
 * deposit of 300.
 */
import { expect, test } from "vitest";
import type { TempOrder, TempOrderIdGroup } from "../../../widget/records/checkout";
import { annasPhone, Visitor } from "../visitor";

const order = (productId: string, price: number) => ({
  map: { products: [{ productId, price, quantity: 2, distribution: "EXPRESS" }] },
});

test.each([
  ["balance", 2999],
  ["createTempOrdersFromDeposit", 300],
] as const)("%s makes an order for the deposit, but none during the warm-up", async (operation, price) => {
  const anna = await new Visitor().signIn(annasPhone);
  expect((await anna.ask(operation, order("1001130901", price))).msgCode).toBe("OD_PD_DELIST");

  const { resp } = await anna.ask<TempOrderIdGroup>(operation, order("1001140901", price));
  const read = await anna.ask<TempOrder>("tempOrders", [{ tempId: resp[0]?.tempIds[0] }]);
  // For two pieces the deposit is 2 × 300 = 600, and 2 × 2999 - 600 = 5398 is left for the
  // balance.
  expect(read.resp).toMatchObject([
    { price: { total: 600, account: 600, deposit: 600, restAccount: 5398 }, orders: [{ presaleActivityId: "8102" }] },
  ]);
});
