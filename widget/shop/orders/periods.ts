/** The periods that orders can be searched in. A period is "THREE_MONTH" (or "" for it), "SIX_MONTH" or a year. */
import type { OrderQuery } from "../../records/orders";
import type { Option } from "../../ui/fields/Select";

export function periodQuery(period: string): OrderQuery {
  if (period === "") return {};
  return period === "THREE_MONTH" || period === "SIX_MONTH"
    ? { timeZone: period }
    : { timeZone: "YEAR", yearNumber: period };
}

interface Periods {
  /** What the screen sends for three months. */
  shortest: "" | "THREE_MONTH";
  thisYear: number;
  /** As the back end tells them: rising. */
  years: string[];
}

export function periodOptions({ shortest, thisYear, years }: Periods, t: { march: string; june: string }): Option[] {
  const earlier = years.filter((year) => Number.parseInt(year, 10) !== thisYear).toReversed();
  return [
    { value: shortest, text: t.march },
    { value: "SIX_MONTH", text: t.june },
    ...[String(thisYear), ...earlier].map((year) => ({ value: year, text: year })),
  ];
}
