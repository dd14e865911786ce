/** The time slots of same-day delivery from a store. */
import type { SpeedDeliverySettings } from "../../../records/checkout";
import { writeDate } from "../../../script/formats";
import { t } from "../../../script/texts/fixed/balance";

export interface DaySlots {
  /** Today, or tomorrow once today has no slot left. */
  day: string;
  /** "18:00-20:00" */
  slots: string[];
  fee: number;
}

export function slotsAt(now: Date, settings: SpeedDeliverySettings): DaySlots {
  const first = Math.trunc(settings.speedFastArriveTimeMin);
  const length = Math.trunc(settings.speedFastInterval);
  // Rounded up, so the last slot may end after the closing hour: 9 to 21 in steps of 5 gives
  // starts at 9, 14 and 19, the last ending at 24. A step of zero would divide by zero, and a
  // negative count makes an empty list.
  const count = length > 0 ? Math.ceil((Math.trunc(settings.speedFastArriveTimeMax) - first) / length) : 0;
  const starts = Array.from({ length: count }, (_, at) => first + at * length);

  // Hours as a decimal with two places: 15:29 becomes 15.48.
  const hour = now.getHours() + Math.round((now.getMinutes() / 60) * 100) / 100;
  const preparing = Math.trunc(settings.speedFastStockTime) + Math.trunc(settings.speedFastModifyReserveTime);
  const today = starts.filter((start) => start > hour + preparing + settings.speedFastPayTimeOut);
  // `Date` carries a day past the month's end over into the next month.
  const tomorrow = new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1);
  // Tomorrow offers all starts, since the time of day no longer limits them.
  const [date, name, left] = today.length > 0 ? [now, t.today, today] : [tomorrow, t.tomorrow, starts];
  return {
    day: writeDate(date, t.day) + name,
    slots: left.map((start) => `${start}:00-${start + length}:00`),
    fee: settings.speedFastBaseFee + settings.speedFastIncreaseFee,
  };
}
