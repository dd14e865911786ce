import { formatDate } from "../../../script/formats";
import { t as fixed } from "../../../script/texts/fixed/product";
import { t } from "../../../script/texts/ru_RU/commodity_details";

const ages: [days: number, text: string][] = [
  [180, fixed.half_a_year_ago],
  [90, t.three_months_ago],
  [30, t.one_months_ago],
  [14, t.two_weeks_ago],
  [7, t.one_weeks_ago],
  [5, t.five_days_ago],
  [3, t.three_days_ago],
];

/** Days of the device's calendar, which are not all equally long. */
function dayOf(ms: number): number {
  const date = new Date(ms);
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / 86_400_000;
}

/** How long ago a review was written; "" when it doesn't say. */
export function reviewAge(written: number, now: number): string {
  if (!written) return "";
  const days = dayOf(now) - dayOf(written);
  const age = ages.find(([least]) => Math.abs(days) >= least)?.[1];
  return age ?? (days > 0 ? t.one_days_ago : formatDate(written, "HH:mm:ss"));
}
