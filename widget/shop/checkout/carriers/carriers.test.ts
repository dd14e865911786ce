/*
 * Checks the way of carrier data from the reply to the screen: reading what was sent, completing
 * the destination, filtering and pricing the offers, and writing the delivery days. The date cases
 * pass a fixed `now` in local time.
 */
import { expect, test } from "vitest";
import type { PayMethod } from "../../../records/checkout";
import { sampleLine, sampleOrder } from "../tempOrders/sampleOrder";
import { carrierDates, carrierDay, destinationAt, offeredCarriers, readCarriers } from "./carriers";

const option = (expressCompany: string, minDeliveryDay = 2) => ({
  expressCompany,
  price: 300,
  minDeliveryDay,
  maxDeliveryDay: minDeliveryDay + 1,
});

// The days are added with `setDate`, which rolls over months and years: 27 February 2024 plus 2 is
// the 29th, and plus 3 is 1 March.
test.each([
  ["over the turn of the year", new Date(2024, 11, 30, 23, 30), 3, "02.01.2025 - 03.01.2025"],
  ["today", new Date(2024, 4, 7, 12), 0, "07.05.2024 - 08.05.2024"],
  ["over a leap day", new Date(2024, 1, 27, 1), 2, "29.02.2024 - 01.03.2024"],
])("days are counted from today: %s", (_, now, days, dates) => {
  expect(carrierDates(option("DPD", days), now.getTime())).toBe(dates);
});

test("a planned day is stored in whole seconds", () => {
  // The 678 milliseconds are dropped, while the time of day stays at 12:00:05.
  expect(carrierDay(1, new Date(2024, 4, 7, 12, 0, 5, 678).getTime())).toBe(new Date(2024, 4, 8, 12, 0, 5).getTime());
});

test.each<[string, boolean, PayMethod, string[]]>([
  ["shoes paid on delivery", true, "cash", ["BOXBERRY"]],
  ["shoes paid online", true, "online", ["DPD", "BOXBERRY"]],
  ["no shoes", false, "cash", ["DPD", "BOXBERRY"]],
])("who brings %s", (_, shoes, payMethod, expected) => {
  const order = sampleOrder({}, [sampleLine(), sampleLine(shoes ? { shoes } : {})]);
  const offered = offeredCarriers([option("DPD"), option("BOXBERRY")], order, payMethod);
  expect(offered.map(({ expressCompany }) => expressCompany)).toEqual(expected);
});

test("a promotion makes every carrier free", () => {
  const activity = { id: "1", activityName: "", isFreeExpressActivity: "Y" as const };
  // The option costs 300 before the promotion sets its price to 0.
  expect(offeredCarriers([option("DPD")], sampleOrder({ activities: [activity] }), "online")[0]?.price).toBe(0);
});

const moscow = { city: "7701", zipcode: "125009", cityKladrId: "77000" };

// Each part is chosen separately: the order's own postcode 127055 wins over the book's 125009,
// while a missing part, or one holding the word "null", comes from the book. Without a book record
// it becomes "".
test.each([
  ["whole", { ...moscow, zipcode: "127055" }, moscow, { ...moscow, zipcode: "127055" }],
  ["without postcode and city id", { city: "7701" }, moscow, moscow],
  ["with parts that are missing in words", { ...moscow, cityKladrId: "null" }, moscow, moscow],
  ["that the book doesn't have", { city: "7701" }, undefined, { city: "7701", zipcode: "", cityKladrId: "" }],
])("carriers are asked for an order's address %s", (_, own, inBook, destination) => {
  expect(destinationAt(own, inBook)).toEqual(destination);
});

test("days and fees that come as texts are numbers, and a carrier without them is no offer", () => {
  const sent = { expressCompany: "DPD", price: "300", minDeliveryDay: "2", maxDeliveryDay: 3 };
  // Of the three entries only the last remains: the first is null and the second has no price,
  // which would otherwise stay NaN.
  expect(readCarriers([null, { ...sent, price: null }, sent])).toEqual([{ ...sent, price: 300, minDeliveryDay: 2 }]);
});
