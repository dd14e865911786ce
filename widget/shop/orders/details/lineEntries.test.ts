/*
 * Checks which after-sales entries a line offers, and in which order, on both kinds of details
 * page.
 */
import { expect, test } from "vitest";
import { readOrder } from "../order";
import { lineEntries } from "./lineEntries";

// In the last row the goods have left, so records and apply show on both pages. SHIPPED is neither
// CLOSED nor WAIT_SHIP, which gives delivery a plain refund, while pick-up takes any paid online
// order as a whole cancellation and puts it first.
test.each([
  // status, mark, payment, other facts → on the delivery page, on the pick-up page
  ["FINISHED", "DEFAULT", "cash", {}, "apply", "apply"],
  ["SHIPPED", "DEFAULT", "online", {}, "apply", "apply"],
  ["SHIPPED", "NOTDELIVERREFUSED", "cash", {}, "", "apply"],
  ["WAIT_PICK", "DEFAULT", "online", {}, "", ""],
  ["FINISHED", "REFUNDAF", "online", { isGift: "Y" }, "", ""],
  ["FINISHED", "AFTERSALE", "online", { isClosedAfterSale: "Y" }, "records", "records"],
  ["WAIT_SHIP", "AFTERSALE", "online", {}, "", ""],
  ["WAIT_SHIP", "REFUND", "online", {}, "wholeCancellation", "wholeCancellation"],
  ["WAIT_SHIP", "REFUND", "cash", {}, "refund", "refund"],
  ["UNPAID", "REFUND", "online", {}, "refund", "refund"],
  ["CLOSED", "REFUNDAF", "online", {}, "records wholeCancellation", "wholeCancellation records"],
  ["SHIPPED", "REFUNDAF", "online", {}, "records refund apply", "wholeCancellation records apply"],
])("%s, %s, %s, %o → %j and %j", (status, sign, payMethod, facts, delivery, pickup) => {
  // The row's facts are spread last, so they override the defaults of a bought line that is still
  // open to after-sales.
  const { details } = readOrder({ details: [{ status, sign, isGift: "N", isClosedAfterSale: "N", ...facts }] });
  const on = (kind: "delivery" | "pickup") => details.flatMap((line) => lineEntries(line, payMethod, kind)).join(" ");
  expect([on("delivery"), on("pickup")]).toEqual([delivery, pickup]);
});
