/*
 * Drives the after-sales endpoints as a customer would and checks the records that come back. The
 * helpers at the top file claims, send tracking and read records through `anna`, a new Visitor
 * signed in before each test, while `step` plays the back office through the panel. Orders and
 * claims are picked by their number in the starting data, so the sums expected here depend on that
 * data. Within a test the calls build on each other, since each step is open only in certain
 * statuses.
 */
import { beforeEach, expect, test } from "vitest";
import type { RefundDetail, RefundInfo, RefundListItem } from "../../../widget/records/aftersales";
import type { OrderRecord } from "../../../widget/records/orders";
import { day } from "../../durations";
import type { EndpointKey } from "../operations";
import { annasLine, annasOrder } from "../orders/numbers";
import { annasPhone, Visitor } from "../visitor";
import { annasClaim, annasExchange } from "./numbers";

let anna: Visitor;
beforeEach(async () => {
  anna = await new Visitor().signIn(annasPhone);
});

/**
 * Hands back the first element of the answer only; a record that can't be found reads as
 * undefined.
 */
const read = async <T>(key: EndpointKey, path: string) => (await anna.ask<T>(key, undefined, path)).resp[0];
const info = (no: number, line = 0) => read<RefundInfo>("seeCommodityAndOrderDetail", annasLine(no, line));
const record = (id: string) => read<RefundDetail>("seeChargebackDetail", id);
const order = (no: number) => read<OrderRecord>("queryOneOrderDetails", annasOrder(no));
const step = (id: string, name: string) => anna.panel("step", { id, step: name });
const withdraw = async (id: string) => (await anna.ask("cancelRequestRefund", undefined, id)).success;
const track = (code: string, codeType: string) =>
  anna.ask("uploadLogisticsInfo", { code, codeType, logisticsCompanies: "DPD", logisticsNumber: "1" });

/** The new record's id, or "". */
async function file(key: EndpointKey, body: object): Promise<string> {
  // The endpoints name the new id differently. A refused application brings neither, so "" is what
  // the tests compare with to see a refusal.
  const [made] = (await anna.ask<{ refundId?: string; wholeRefundId?: string }>(key, body)).resp;
  return made?.refundId ?? made?.wholeRefundId ?? "";
}
const sendBack = (returnQuantity: string, refundAmount: string, refundReason = "WRONG_SIZE") =>
  file("shippingRefunds", { detailId: annasLine(8, 0), returnQuantity, refundAmount, refundReason });
const cancelLine = (no: number, line: number, key: EndpointKey = "refundNotDeliver") =>
  file(key, { detailId: annasLine(no, line), refundReason: "CHANGED_MIND", refundMoney: 1 });

test("a return holds its pieces, its money and the fee until it is withdrawn", async () => {
  // The line is three pieces for 1000.00. One piece is 333.33, and the fee of 300.00 makes 633.33;
  // shippMoney counts the goods alone.
  const id = await sendBack("1", "633.33", "DEFECT");
  expect(await info(8)).toMatchObject({ notEndNum: 1, count: 1, shippMoney: 333.33, isFreightFlag: "Y" });
  // The claim's own record leaves the claim itself out of the balance, so it still shows all 3
  // pieces, 1000 and a free fee, where info shows them as taken.
  expect(await record(id)).toMatchObject({ refundAmount: 633.33, returnNum: 3, returnMoney: 1000, isFreightFlag: "N" });
  expect((await order(8))?.details[0]?.sign).toBe("AFTERSALE");
  // Two pieces are left, yet a second return is turned down while the first is open.
  expect(await sendBack("1", "333.33")).toBe("");

  expect(await withdraw(id)).toBe(true);
  expect(await info(8)).toMatchObject({ notEndNum: 0, count: 0, shippMoney: 0, isFreightFlag: "N" });
});

// The limits, one by one: more pieces than were bought, none at all, one kopeck above 2 × 333.33,
// the fee without and with a reason that brings it, no amount, and a reason from the list of
// another claim type.
test.each([
  ["4", "1000.00", "WRONG_SIZE", false],
  ["0", "0.00", "WRONG_SIZE", false],
  ["2", "666.67", "WRONG_SIZE", false],
  ["3", "1300.00", "WRONG_SIZE", false],
  ["3", "1300.00", "WRONG_GOODS", true],
  ["3", "", "WRONG_SIZE", false],
  ["3", "1000.00", "NOT_ARRIVED", false],
])("%s pieces for '%s' with the reason %s are taken: %s", async (quantity, amount, reason, taken) => {
  expect((await sendBack(quantity, amount, reason)) !== "").toBe(taken);
});

test("a return goes through tracking, a proposal and its answer to the money", async () => {
  const refundId = await sendBack("3", "1000.00");
  // Tracking is taken only after approval, which moves the return to WAIT_SEND_WH.
  expect((await track(refundId, "RF")).success).toBe(false);
  await step(refundId, "approve");
  await track(refundId, "RF");
  // With the parcel on its way the claim is in WAIT_CONFIRM, and the customer can no longer
  // withdraw it.
  expect(await withdraw(refundId)).toBe(false);
  await step(refundId, "receive");
  await step(refundId, "propose");
  expect(await record(refundId)).toMatchObject({ refundStatus: "BUYER_UNCONFIRMED", refundAmount: 500 });

  const answer = (refundAmount: string) =>
    anna.ask("submitInformationConsultation", { refundId, refundReason: "DEFECT", returnQuantity: "3", refundAmount });
  // DEFECT brings the fee, so 1000.00 + 300.00 is the most that can be asked, and one kopeck more
  // is refused.
  expect((await answer("1300.01")).success).toBe(false);
  await answer("1100.00");
  await step(refundId, "pay");
  expect(await record(refundId)).toMatchObject({ refundStatus: "SUCCESS", refundAmount: 1100, timeOut: 0 });
  // Of the 1100 paid, 300 is the fee, which leaves 800 for the goods. A paid claim is no longer
  // open but goes on holding its pieces.
  expect(await info(8)).toMatchObject({ notEndNum: 0, count: 3, shippMoney: 800, isFreightFlag: "Y" });
});

test("a cancellation at the door names one line and closes the order", async () => {
  const id = await cancelLine(5, 0);
  expect((await order(5))?.details.map(({ sign }) => sign)).toEqual(["REFUND", "DEFAULT"]);
  await step(id, "grant");
  // The claim names the first line only. The order is paid in cash, so granting it closes the
  // second line as well.
  expect(await order(5)).toMatchObject({ status: "CLOSED", details: [{ status: "CLOSED" }, { status: "CLOSED" }] });
});

test("a line's refund and the cancellation of the rest give back what was paid, and no more", async () => {
  const paid = (await order(3))?.price.account ?? 0;
  const line = await cancelLine(3, 1);
  const whole = { orderId: annasOrder(3), refundReason: "CHANGED_MIND" };
  const rest = await file("wholeRefund", whole);
  // The first cancellation took the line that was left, so a second one finds nothing to cancel.
  expect(await file("wholeRefund", whole)).toBe("");
  expect(((await record(line))?.refundAmount ?? 0) + ((await record(rest))?.refundAmount ?? 0)).toBeCloseTo(paid);
  await step(rest, "grant");
  await step(line, "grant");
  expect((await order(3))?.status).toBe("CLOSED");
});

test("the fee goes with an order's last line, and not again with one that was refused before", async () => {
  const [first, last] = [await cancelLine(3, 0), await cancelLine(3, 1)];
  // The other line is already claimed, which makes this the last one, and its sum includes the
  // fee.
  expect((await record(last))?.refundAmount).toBe(1019.1);
  await step(first, "refuse");
  expect((await order(3))?.details[0]?.sign).toBe("NOTDELIVERREFUSED");
  // The refusal frees the first line but not the fee, which the second line's claim still holds,
  // so 3582 is for the goods alone.
  expect((await record(await cancelLine(3, 0)))?.refundAmount).toBe(3582);
});

test("what has left meanwhile can't be cancelled, and a deposit comes back only when its pre-sale is over", async () => {
  const id = await cancelLine(4, 0);
  expect((await record(id))?.refundAmount).toBe(1290);
  await step(annasOrder(4), "ship");
  // Once pieces have left, `grant` is closed. The claim is still REFUND_UNAPPROVED, so refusing it
  // is all that remains.
  expect((await anna.state()).records.find((one) => one.id === id)?.steps).toEqual(["refuse"]);

  expect(await cancelLine(23, 0, "refundDeposit")).toBe("");
  const deposit = await cancelLine(26, 0, "refundDeposit");
  expect((await record(deposit))?.refundAmount).toBe((await info(26))?.orderInfo.depositAmount);
});

test("an exchange goes to its end, and what the customer leaves undone runs out", async () => {
  const id = annasExchange(18);
  await track(id, "RP");
  // "receive" acts on the exchange, "ship" and "deliver" on the new order. That is why the
  // exchange stays INBOUND below while the order reaches FINISHED.
  for (const name of ["receive", "ship", "deliver"]) await step(id, name);
  expect(await read("querySwapOrderDetailsByReplaceId", id)).toMatchObject({
    renewal: { r_status: "FINISHED", r_size: "L" },
    back: { b_status: "INBOUND", b_logisticsNumber: "1" },
  });
  expect(await info(18)).toMatchObject({ notEndNum: 1, count: 3 });

  // The claim's deadline falls within these 13 days. Timed out, it no longer counts, so count
  // drops from 3 to 2 and nothing is left open.
  await anna.panel("age", { ms: 13 * day });
  expect((await record(annasClaim(18, 1)))?.refundStatus).toBe("TIME_CLOSED");
  expect(await info(18)).toMatchObject({ notEndNum: 0, count: 2 });
});

test("the list is filtered and paged, and holds nobody else's records", async () => {
  const list = (body: object) => anna.ask<RefundListItem>("seeChargebackInfoList", body, "1/5");
  // The total covers the whole list, not the page of five, and the claim stored last comes first.
  expect(await list({})).toMatchObject({ total: 20, resp: { length: 5, 0: { refundId: annasClaim(6) } } });
  expect((await list({ refundType: "RETURN", refundStatus: "SUCCESS" })).total).toBe(2);

  await anna.signIn("9123456786");
  expect((await list({})).total).toBe(0);
  // Another customer's record reads as one that doesn't exist.
  expect(await record(annasClaim(17))).toBeUndefined();
  expect(await withdraw(annasClaim(16))).toBe(false);
});
