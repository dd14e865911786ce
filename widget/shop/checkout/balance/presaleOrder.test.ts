/*
 * Checks how a phone number is joined to its dialling code and how each kind of shipping promise
 * reads.
 */
import { expect, test } from "vitest";
import { blankPart } from "../tempOrders/readOrders";
import { shippingPromise, withCode } from "./presaleOrder";

test.each([
  ["+7", "9123456789", "+7-9123456789"],
  ["+7", "+79123456789", "+79123456789"],
  ["", "1234567", "-1234567"],
  ["+7", undefined, ""],
])("dialling code %s and number %s", (code, number, phone) => {
  expect(withCode(code, number)).toBe(phone);
});

const t = { estimate: "<", start_delivery: ">", completion_of_payment: "(", day_begins_shipment: ")" };

test.each([
  ["FIXED_TIME", "<2027/01/05>"],
  ["RELATIVE_TIME", "(7)"],
  ["NO_TIME", ""],
])("the promise of %s", (timeType, text) => {
  // The fields for both kinds of promise are set each time, so `timeType` alone decides which is
  // used. Month 0 is January.
  const presaleActivityCommon = { timeType, beginDeliveryTime: new Date(2027, 0, 5).getTime(), afterPayDay: 7 };
  expect(shippingPromise({ ...blankPart, presaleActivityCommon }, t).join("")).toBe(text);
});
