/*
 * Checks the pure helpers that shape a recipient, a map request and a phone number, without a back
 * end or host.
 */
import { expect, test } from "vitest";
import { blankPart } from "../../../shop/checkout/tempOrders/readOrders";
import { handlPhone, mapRequest, pointUpdate } from "./updates";

test("a recipient's names go without blanks, and the whole name keeps the place of a missing one", () => {
  const person = { lastName: "Орлов", firstName: "Пётр Глеб", middleName: "", phone: "+79123456786" };
  expect(pointUpdate("1", "9101", "", person).contact).toMatchObject({
    firstName: "ПётрГлеб",
    name: "Орлов ПётрГлеб ",
  });
});

// The address without a state gets only cityCode, because JSON.stringify drops the undefined
// stateCode. In the last row the text "null" counts as no origin, so the order's own id 9101 is
// used.
test.each([
  [{}, '""', ""],
  [{ address: { city: "7701" }, addressId: "6001" }, '{"city":"7701","cityCode":"7701"}', "6001"],
  [{ addressId: "9101", originAddress: { addressId: "6001" } }, '""', "6001"],
  [{ addressId: "9101", originAddress: { addressId: "null" } }, '""', "9101"],
])("the host's map is asked for with %j", (part, pickupAddress, addressId) => {
  expect(mapRequest({ ...blankPart, ...part })).toEqual({ pickupAddress, addressId });
});

// Only a number with both a plus and a hyphen is cut.
test.each([
  ["+7-9123456789", "9123456789"],
  ["+79123456789", "+79123456789"],
  ["8495-1234567", "8495-1234567"],
])("the stored number %s is shown as %s", (stored, shown) => expect(handlPhone(stored)).toBe(shown));
