/*
 * Plays the payment of pre-sale balances as a signed-in customer, through the same operations that
 * the widget calls. Each test starts temporary orders for placed pre-sale orders, reads them with
 * or without a coupon, and places them for an agreed sum. The visitor is made anew before each
 * test, and the tests look at the held orders afterwards to see what a refusal or a lapse of time
 * has left behind.
 */
import { beforeEach, expect, test } from "vitest";
import type { FormalOrderReply, TempOrder, TempOrderIdGroup } from "../../../../widget/records/checkout";
import type { OrderRecord } from "../../../../widget/records/orders";
import { giftAddressOf } from "../../../../widget/shop/checkout/balance/giftAddress";
import { annasOrder } from "../../orders/numbers";
import { annasPhone, Visitor } from "../../visitor";

const [parka = "", blanket = "", sameDay = ""] = [23, 24, 25].map(annasOrder);
const coupon300 = "8401";
const gift = { activityId: "8204", productId: "1001210902" };

let anna: Visitor;
beforeEach(async () => {
  anna = await new Visitor().signIn(annasPhone);
});

const start = (...ids: string[]) =>
  anna.ask<TempOrderIdGroup>("createTempOrdersRestPayment", { orderInfos: ids.map((id) => ({ presaleOrderNo: id })) });

/**
 * The same coupon is offered for every temporary order; the reply tells which of them got it.
 */
async function balanceOf(ids: string[], couponId = ""): Promise<TempOrder[]> {
  const tempIds = (await start(...ids)).resp[0]?.tempIds ?? [];
  return (
    await anna.ask<TempOrder>(
      "tempOrders",
      tempIds.map((tempId) => ({ tempId, couponId })),
    )
  ).resp;
}

/**
 * Extra fields such as gifts and their address go into the first order only, which is where the
 * backend looks for the gift address.
 */
const place = (orders: TempOrder[], totalAccount: number, first: object = {}) =>
  anna.ask<FormalOrderReply>("toFormalOrderForStage2", {
    orderInfos: orders.map(({ tempId, couponId }, at) => ({ tempId, couponsId: couponId, ...(at === 0 && first) })),
    totalAccount,
  });

const held = async (id: string) => (await anna.ask<OrderRecord>("queryOneOrderDetails", undefined, id)).resp[0];

test("balances are placed together or not at all, with one coupon between them", async () => {
  const orders = await balanceOf([sameDay, parka, blanket], coupon300);
  // The first account is told with the deposit in it: 5998 - 300 = 5698. The second is told
  // without: 2999 - 100 + 300 = 3199.
  expect(orders).toMatchObject([
    { couponId: coupon300, price: { total: 5998, deposit: 400, discount: 300, freight: 0, account: 5698 } },
    { couponId: "", price: { total: 2999, deposit: 100, freight: 300, account: 3199 } },
  ]);
  // 8897 is 5698 + 3199, still with the courier deposits of 400. What is really left to pay is
  // 8497.
  expect((await place(orders, 8897)).msgCode).toBe("OD_PAYMENT_PRICE_CHANGE");
  // The sum is right here, but a gift without an address matches none of the orders.
  expect((await place(orders, 8497, { gifts: [gift] })).msgCode).toBe("OD_EMPTY_FIELD");
  expect((await held(parka))?.status).toBe("WAIT_REST_PAY");

  const { resp } = await place(orders, 8497);
  expect(resp).toMatchObject([{ orderId: [parka, blanket, sameDay], sourceOfAmount: "REST_PAY" }]);
  expect(
    (await anna.state()).orders
      .filter(({ id }) => resp[0]?.orderId.includes(id))
      .reduce((sum, { due }) => sum + due, 0),
  ).toBeCloseTo(8497);
  // The temporary orders are used up by the first placing.
  expect((await place(orders, 8497)).msgCode).toBe("OD_UPDATE_07");
  expect((await start(parka)).success).toBe(false);
});

test("a balance that is not paid waits again, without its gift, fee and coupon", async () => {
  // Two temporary orders for one balance: placing the second must make the first worthless, even
  // at its own right sum of 3199.
  const stale = await balanceOf([parka]);
  const orders = await balanceOf([parka], coupon300);
  await place(orders, 2899, { gifts: [gift], giftAddress: giftAddressOf(orders[0]?.orders[0]?.address ?? {}) });
  expect(await held(parka)).toMatchObject({ status: "UNPAID", details: [{ isGift: "N" }, { isGift: "Y" }] });
  expect((await place(stale, 3199)).msgCode).toBe("OD_UPDATE_07");

  // Just over an hour, which takes the order past its time to pay.
  await anna.panel("age", { ms: 61 * 60_000 });
  expect(await held(parka)).toMatchObject({
    status: "WAIT_REST_PAY",
    price: { account: 2899, freight: 0 },
    details: [{}],
  });
  // Getting the coupon again shows that the lapsed order has let go of it.
  expect(await balanceOf([parka], coupon300)).toMatchObject([{ couponId: coupon300 }]);
});

test("nobody pays the balance of another customer", async () => {
  await anna.signIn("9123456780");
  expect((await start(parka)).msgCode).toBe("OD_ORDER_NOT_FOUND");
});
