/*
 * Checks when a listed record may be cancelled, when its deadline is shown, and which order number
 * it goes by.
 */
import { expect, test } from "vitest";
import { mayCancel, orderNumber, readListed, showsDeadline } from "./listed";

// The last two columns are the expected answers for cancelling and for the deadline. The row with
// a null time has a state that does show deadlines, so it passes only if `readListed` turns null
// into 0.
test.each([
  ["REFUND_RETURN", "WAIT_SEND_WH", "Y", 1, true, false],
  ["REFUND_RETURN", "WAIT_SEND_STORE", "Y", 1, true, true],
  ["REFUND_RETURN", "REFUND_UNAPPROVED", "N", 1, false, false],
  ["REFUND_RETURN", "BUYER_UNCONFIRMED", "N", null, false, false],
  ["REFUND_SHIPPED", "BUYER_UNCONFIRMED", "N", 1, false, true],
  ["REFUND_SHIPPED", "REFUND_UNAPPROVED", "N", 0, true, false],
  ["REFUND_SHIPPED", "REFUND_UNAPPROVED", "Y", 0, false, false],
  ["REFUND_UNSHIPPED", "REFUND_UNAPPROVED", "N", 0, false, false],
  ["REFUND_DEPOSIT", "REFUND_UNAPPROVED", "N", 0, false, false],
])("%s in %s, reviewed %s, due %s", (refundType, refundStatus, approvedFlag, timeOut, cancel, deadline) => {
  const record = readListed({ refundType, refundStatus, approvedFlag, timeOut });
  expect([mayCancel(record), showsDeadline(record)]).toEqual([cancel, deadline]);
});

// The second case matters because an empty original number must count as none.
test("a record of a replacement names the order that was bought", () => {
  expect(orderNumber(readListed({ orderId: "2", originalOrderId: "1" }))).toBe("1");
  expect(orderNumber(readListed({ orderId: "2", originalOrderId: "" }))).toBe("2");
});
