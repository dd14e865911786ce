/*
 * Checks how delivery days are counted and written, which carriers an order is offered and at what
 * price, and when a stored plan matches an offer. The date cases pass their own `now`, so their
 * results don't depend on the day of the run.
 */
import { expect, test } from "vitest";
import type { PayMethod } from "../../records/checkout";
import { carrierDates, carrierDay, isPlanned, offeredCarriers } from "./carriers";
import { sampleLine, sampleOrder } from "./sampleOrder";

const option = (expressCompany: string, minDeliveryDay = 2) => ({
  expressCompany,
  price: 300,
  minDeliveryDay,
  maxDeliveryDay: minDeliveryDay + 1,
});

// Months count from 0, so the first case starts on 30 December at 23:30, and three days later is 2
// January.
test.each([
  ["over the turn of the year", new Date(2024, 11, 30, 23, 30), 3, "02.01.2025 - 03.01.2025"],
  ["today", new Date(2024, 4, 7, 12), 0, "07.05.2024 - 08.05.2024"],
  ["over a leap day", new Date(2024, 1, 27, 1), 2, "29.02.2024 - 01.03.2024"],
])("days are counted from today: %s", (_, now, days, dates) => {
  expect(carrierDates(option("DPD", days), now.getTime())).toBe(dates);
});

test("a planned day is stored in whole seconds", () => {
  expect(carrierDay(1, new Date(2024, 4, 7, 12, 0, 5, 678).getTime())).toBe(new Date(2024, 4, 8, 12, 0, 5).getTime());
});

test.each<[string, boolean, PayMethod, string[]]>([
  ["shoes paid on delivery", true, "cash", ["BOXBERRY"]],
  ["shoes paid online", true, "online", ["DPD", "BOXBERRY"]],
  ["no shoes", false, "cash", ["DPD", "BOXBERRY"]],
])("who brings %s", (_, shoes, payMethod, expected) => {
  // In the shoe cases only the second line has shoes, so one such line is enough to exclude the
  // carrier.
  const order = sampleOrder({}, [sampleLine(), sampleLine(shoes ? { shoes } : {})]);
  const offered = offeredCarriers([option("DPD"), option("BOXBERRY")], order, payMethod);
  expect(offered.map(({ expressCompany }) => expressCompany)).toEqual(expected);
});

test("a promotion makes every carrier free", () => {
  const activity = { id: "1", activityName: "", isFreeExpressActivity: "Y" as const };
  expect(offeredCarriers([option("DPD")], sampleOrder({ activities: [activity] }), "online")[0]?.price).toBe(0);
});

test("a stored plan is the offered one only with the same carrier on the same days", () => {
  const now = new Date(2024, 4, 7, 12).getTime();
  const [part] = sampleOrder().orders;
  if (!part) throw new Error("no order");
  const plan = (company: string, from: number, to: number) => ({
    ...part,
    planExpressCompany: company,
    planMinDeliveryDate: new Date(2024, 4, from, 9).getTime(),
    planMaxDeliveryDate: new Date(2024, 4, to, 9).getTime(),
  });
  // Two and three days from 7 May are 9 and 10 May. The plan is stored for 9:00 while `now` is
  // noon, so the hour must not count.
  expect(isPlanned(option("DPD"), plan("DPD", 9, 10), now)).toBe(true);
  expect(isPlanned(option("DPD"), plan("DPD", 8, 10), now)).toBe(false);
  expect(isPlanned(option("DPD"), plan("BOXBERRY", 9, 10), now)).toBe(false);
  expect(isPlanned(undefined, plan("DPD", 9, 10), now)).toBe(false);
  // Without an offer, a part with a stored carrier doesn't match, but the unchanged sample part
  // does.
  expect(isPlanned(undefined, part, now)).toBe(true);
});
