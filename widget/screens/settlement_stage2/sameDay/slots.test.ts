/*
 * Checks at fixed times of day which slots are offered, for which day, and at what fee.
 */
import { expect, test } from "vitest";
import { slotsAt } from "./slots";

const usual = {
  speedFastBaseFee: 300,
  speedFastIncreaseFee: 50,
  speedFastStockTime: 1,
  speedFastModifyReserveTime: 1,
  speedFastPayTimeOut: 0.5,
  speedFastArriveTimeMin: 10,
  speedFastArriveTimeMax: 22,
  speedFastInterval: 2,
};
const today = "01月31日 (今天)";
const tomorrow = "02月01日 (明天)";
const long = { speedFastArriveTimeMin: 9, speedFastArriveTimeMax: 21, speedFastInterval: 5 };

// A start must be later than now plus 2.5 hours here: 14:30 gives 17, so 18:00 stays, while 15:30
// gives exactly 18 and loses it. The stock time of 1.9 counts as 1.
test.each([
  [14, 30, {}, today, "18:00-20:00 20:00-22:00"],
  [15, 29, { speedFastStockTime: 1.9 }, today, "18:00-20:00 20:00-22:00"],
  [15, 30, {}, today, "20:00-22:00"],
  [20, 0, {}, tomorrow, "10:00-12:00 12:00-14:00 14:00-16:00 16:00-18:00 18:00-20:00 20:00-22:00"],
  [1, 0, long, today, "9:00-14:00 14:00-19:00 19:00-24:00"],
  [1, 0, { speedFastInterval: 0 }, tomorrow, ""],
  [1, 0, { speedFastArriveTimeMax: 5 }, tomorrow, ""],
])("at %i:%i with %o", (hour, minute, change, day, slots) => {
  // Month 0 is January, so the day after the 31st also tests the step into the next month.
  const offer = slotsAt(new Date(2027, 0, 31, hour, minute), { ...usual, ...change });
  expect({ ...offer, slots: offer.slots.join(" ") }).toEqual({ day, slots, fee: 350 });
});
