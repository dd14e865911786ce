/*
 * Signs a customer in, moves her numbered orders along with panel actions and checks what the
 * customer endpoints then answer. Every check reads the order or voucher again, so it sees the
 * record as built after the last step. The steps within a test build on one another and cannot be
 * reordered.
 */
import { beforeEach, expect, test } from "vitest";
import type { OrderRecord, PickupVoucher } from "../../../widget/records/orders";
import { day } from "../../durations";
import { annasPhone, Visitor } from "../visitor";
import { annasOrder } from "./numbers";

let anna: Visitor;
// Signing in anew keeps the last test's switch to another customer from reaching other tests.
beforeEach(async () => {
  anna = await new Visitor().signIn(annasPhone);
});

const order = async (no: number) =>
  (await anna.ask<OrderRecord>("queryOneOrderDetails", undefined, annasOrder(no))).resp[0];
const step = (no: number, name: string) => anna.panel("step", { id: annasOrder(no), step: name });
const pay = (no: number) => anna.panel("pay", { orderIds: [annasOrder(no)], paid: true });
/**
 * The path needs the voucher's own id, which only the order record gives, so the order is read
 * first.
 */
async function voucher(no: number) {
  const path = `${annasOrder(no)}/${(await order(no))?.pickupId}`;
  return (await anna.ask<PickupVoucher>("queryForPickupCode", undefined, path)).resp[0];
}

// The second parcel must hold two entries, the line left behind and the gift. Thirty days after
// receipt the return closes, because canSendBack asks for strictly less than a month.
test("an order leaves in two parcels, and only what has left can be sent back", async () => {
  await step(3, "ship part");
  expect(await order(3)).toMatchObject({
    status: "PARTIAL_SHIP",
    details: [
      { status: "SHIPPED", isClosedAfterSale: "N" },
      { status: "WAIT_SHIP", isClosedAfterSale: "Y" },
      { isGift: "Y" },
    ],
  });
  await step(3, "ship");
  await step(3, "receive");
  expect(await order(3)).toMatchObject({
    status: "FINISHED",
    consignmentLinkInfo: [{ orderEntry: [{ shippingQuantity: 2 }] }, { orderEntry: { length: 2 } }],
  });
  await anna.panel("age", { ms: 30 * day });
  expect((await order(3))?.details[0]?.isClosedAfterSale).toBe("Y");
});

// Eight days carry the order past the end of its voucher, which closes it as uncollected.
test("a voucher shows once the goods are in the store, gets one new code a day and runs out", async () => {
  expect(await voucher(12)).toMatchObject({ visible: "N" });
  const change = { orderId: annasOrder(12), pickupId: (await order(12))?.pickupId, userPhone: "+79990000000" };
  expect(await anna.ask("createNewCode", change)).toMatchObject({ msgCode: "OD_TIME_OUT" });
  await step(12, "ready");
  expect(await anna.ask("createNewCode", change)).toMatchObject({ success: true });
  expect(await anna.ask("createNewCode", change)).toMatchObject({ success: false });
  expect(await voucher(12)).toMatchObject({ visible: "Y", codes: [{ status: "UNPICKED" }, { status: "INVALID" }] });
  await anna.panel("age", { ms: 8 * day });
  expect(await order(12)).toMatchObject({ status: "CLOSED", closeReason: "PICKUP_TIME_OUT" });
  expect((await voucher(12))?.code.status).toBe("EXPIRED");
});

// Of 2999 the deposit takes 300, so 2699 is left to pay.
test("a deposit leaves the balance to pay until the pre-sale is over", async () => {
  expect(await order(27)).toMatchObject({ price: { account: 300 }, details: [{ status: "WAIT_DEPOSIT_PAY" }] });
  await pay(27);
  expect(await order(27)).toMatchObject({ status: "WAIT_REST_PAY", price: { total: 2999, account: 2699 } });
  await anna.panel("age", { ms: 7 * day });
  expect(await order(27)).toMatchObject({ status: "REST_PAY_CANCELLED" });
});

// Totals count all matches, not the ten on the page. The leading space checks trimming, and order
// 118 is found by its whole number whatever its age.
test.each([
  ["searchOrderInfoThreeMonths", { payMethod: "cash" }, 4],
  ["searchOrderInfoThreeMonths", { orderId: " кроссовки", status: "CANCELLED" }, 1],
  ["searchOrderInfoThreeMonths", { orderId: annasOrder(118) }, 1],
  ["searchOrderInfoOfTheThreeMonths", { timeZone: "SIX_MONTH" }, 32],
  ["orderRecycle", { timeZone: "THREE_MONTH" }, 12],
  ["queryForUserCodes", {}, 21],
  ["queryForUserCodes", { status: "UNPICKED" }, 2],
] as const)("%s with %o finds %i", async (key, query, total) => {
  expect(await anna.ask(key, query, "1/10")).toMatchObject({ total });
});

// Ownership is checked before status, so a foreign order looks the same as an unknown one.
test("nobody reads, cancels or deletes the order of another", async () => {
  await anna.signIn("9123456780");
  for (const key of ["queryOneOrderDetails", "cannelOrder", "delOrderRecord", "deleteOrder"] as const) {
    expect(await anna.ask(key, undefined, annasOrder(1))).toMatchObject({ msgCode: "OD_ORDER_NOT_FOUND" });
  }
});
