/*
 * Checks the rules for what may be claimed of a shipped line: which kinds are offered, whether the
 * prices suffice, how much money is due, and how the typed quantity is read. Each table row
 * changes a few fields of one sample line, so a row shows just what makes the difference.
 */
import { expect, test } from "vitest";
import type { AfterSalesReason, RefundInfo } from "../../records/aftersales";
import type { ClaimKind } from "../../shop/aftersales/claimKind";
import { amountFor, askedPieces, isComplete, offeredKinds } from "./claim";

/**
 * Three pieces were bought for 1000: two at 333.33 and the last at 333.34, which takes up the
 * rounding. A result thus shows whether `lastPrice` was used.
 */
const three: RefundInfo = {
  notEndNum: 0,
  deliveryNum: 3,
  count: 0,
  shippMoney: 0,
  refundMoney: 0,
  replaceAmount: 0,
  isFreightFlag: "N",
  freight: 300,
  payMethod: "online",
  paytime: { paymentTime: 0, depositPayDate: 0 },
  remaining: 1,
  maxCompensateRation: 100,
  orderDate: 0,
  distribution: "EXPRESS",
  warehouseList: [],
  store: [],
  orderInfo: {
    ...{ orderId: "", detailId: "", productId: "", productCode: "", colorCode: "" },
    ...{ name: "", styleText: "", sizeText: "", depositAmount: 0 },
    ...{ quantity: 3, unitPrice: 333.33, lastPrice: 333.34, totalFee: 1000 },
  },
};
const plain: AfterSalesReason = { value: "A", meaning: "", relatedcomp: "N", freightFlag: "N" };
const withFee: AfterSalesReason = { ...plain, freightFlag: "Y" };

// An open claim rules out everything. With all three pieces claimed, or none delivered, there is
// nothing to send back, but a refund is still offered.
test.each<[Partial<RefundInfo>, ClaimKind[]]>([
  [{ notEndNum: 1 }, []],
  [{ count: 1 }, ["return", "refund"]],
  [{ count: 3 }, ["refund"]],
  [{ deliveryNum: 0 }, ["refund"]],
])("a line with %o is offered %o", (change, kinds) => {
  expect(offeredKinds({ ...three, ...change })).toEqual(kinds);
});

// `lastPrice` is needed only when all the pieces bought were shipped. With three shipped of four
// it may be missing.
test.each<[Partial<RefundInfo["orderInfo"]>, boolean]>([
  [{ totalFee: Number.NaN }, false],
  [{ lastPrice: Number.NaN }, false],
  [{ lastPrice: Number.NaN, quantity: 4 }, true],
])("three shipped pieces of a line with %o can be priced: %s", (change, complete) => {
  expect(isComplete({ ...three, orderInfo: { ...three.orderInfo, ...change } })).toBe(complete);
});

// Two of three shipped pieces cost 2 × 333.33 = 666.66 as a return, while a refund of all that can
// be claimed takes the whole 1000 that is left. With 800 claimed before, 200 is left, and the fee
// of 300 makes it 500.
test.each<[string, ClaimKind, Partial<RefundInfo>, number, AfterSalesReason | undefined, number]>([
  ["all, with the fee", "return", {}, 3, withFee, 1300],
  ["one, with the fee", "return", {}, 1, withFee, 633.33],
  ["no reason, no fee", "return", {}, 3, undefined, 1000],
  ["the fee has been refunded", "return", { isFreightFlag: "Y" }, 3, withFee, 1000],
  ["two of three shipped", "return", { deliveryNum: 2 }, 2, plain, 666.66],
  ["the same, not received: all the money", "refund", { deliveryNum: 2 }, 2, plain, 1000],
  ["every earlier claim counts", "return", { shippMoney: 0.1, refundMoney: 0.2, replaceAmount: 100 }, 3, plain, 899.7],
  ["fewer pieces, but no more than is left", "refund", { refundMoney: 900 }, 2, plain, 100],
  ["nothing left to return", "refund", { count: 3, shippMoney: 800 }, 0, withFee, 500],
  ["more claimed than paid", "refund", { refundMoney: 1200 }, 3, plain, 0],
])("%s", (_, kind, change, n, reason, amount) => {
  expect(amountFor(kind, { ...three, ...change }, n, reason)).toBe(amount);
});

// Parsing cuts the fraction off: "1.5" asks for 1, and "0.9" becomes 0 and so "none".
test.each([
  ["", "empty"],
  ["00", "none"],
  ["0.9", "none"],
  ["1.5", 1],
  ["2", 2],
  ["13", "tooMany"],
])("'%s' of twelve asks for %s", (typed, asked) => {
  expect(askedPieces(typed, 12)).toBe(asked);
});
