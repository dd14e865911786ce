/*
 * Checks how the name and phone on an order's card are derived from a partial order. Each row is
 * laid over blankPart, so a field that a row leaves out is blank, and a given address replaces the
 * blank one whole.
 */
import { expect, test } from "vitest";
import type { TempSubOrder } from "../../../records/checkout";
import { blankPart } from "../tempOrders/readOrders";
import { collectorOf, recipientOf } from "./receiver";

const name = "Орлов Пётр";

test.each<[Partial<TempSubOrder>, string | undefined]>([
  [{ userName: name }, undefined],
  [{ userPhone: "912" }, undefined],
  [{ userName: name, userPhone: "912" }, "912"],
  [{ userName: name, userPhone: "912", address: { nationalCode: "+7" } }, "+7-912"],
  [{ userName: name, userPhone: "+7912", address: { nationalCode: "+7" } }, "+7912"],
])("who collects %j has the phone %s", (part, phone) => {
  // An undefined phone in a row makes the whole expected value undefined, not an object without a
  // phone.
  expect(collectorOf({ ...blankPart, ...part })).toEqual(phone && { name, phone });
});

/**
 * The empty `address` string still counts as an address, because hasAddress only compares it with
 * undefined.
 */
const home = { address: "", lastName: "Орлов", firstName: "Пётр", nationalCode: "+7", fixPhone: "495" };

// The point row shows that the order's own name and phone win over those in the address.
test.each<[string, Partial<TempSubOrder>, string | undefined]>([
  ["no address", { userName: name, address: { name } }, undefined],
  ["a name in parts, a landline", { address: home }, "Орлов Пётр, +7-495"],
  ["a whole name, a mobile", { address: { ...home, name: "Пётр", userPhone: "+7912" } }, "Пётр, +7912"],
  ["a point", { shipType: "SHIP_TO_POINT", userName: "Анна", userPhone: "9", address: home }, "Анна, 9"],
])("a courier's recipient with %s", (_, part, shown) => {
  const recipient = recipientOf({ ...blankPart, ...part });
  expect(recipient && `${recipient.name}, ${recipient.phone}`).toBe(shown);
});
