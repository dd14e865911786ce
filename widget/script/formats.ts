/** Dates, amounts and times as customers read them. */
import { kAPP_CURRENCY } from "./settings";

const two = (value: number) => String(value).padStart(2, "0");

/** Writes a date in the device's time: YYYY, MM, M, DD, D, HH, mm and ss are filled in, all else stays. */
export function writeDate(date: Date, pattern: string): string {
  if (Number.isNaN(date.getTime())) return "";
  const parts: Record<string, string> = {
    YYYY: String(date.getFullYear()),
    MM: two(date.getMonth() + 1),
    M: String(date.getMonth() + 1),
    DD: two(date.getDate()),
    D: String(date.getDate()),
    HH: two(date.getHours()),
    mm: two(date.getMinutes()),
    ss: two(date.getSeconds()),
  };
  return pattern.replace(/YYYY|MM?|DD?|HH|mm|ss/g, (part) => parts[part] ?? part);
}

/** "" for a time that is absent, 0 or none at all. */
export function formatDate(ms: number | string | null | undefined, pattern: string): string {
  return Number(ms) ? writeDate(new Date(Number(ms)), pattern) : "";
}

/** Whole kopecks, to add and compare amounts without their rounding errors. */
export const kopecks = (amount: number | string) => Math.round(Number(amount) * 100);

/** As requests carry an amount: "1300.00". */
export const amountText = (amount: number | string): string => (kopecks(amount) / 100).toFixed(2);

const currency = kAPP_CURRENCY.trim();

/** An amount in roubles with two decimals: "990.00 руб.", kept on one line. */
export function formatMoney(amount: number | string, { side = "after" }: { side?: "after" | "before" } = {}): string {
  if (Number.isNaN(kopecks(amount))) return "";
  const number = amountText(amount);
  return side === "after" ? `${number}\u00a0${currency}` : `${currency}\u00a0${number}`;
}

/** Goods of these price groups cost less than usual: their price is red. */
export const isReduced = (priceType: string | undefined) =>
  priceType === "VaryPriceGroup" || priceType === "RestrictPriceGroup";

/** Lowest and highest price: "990.00-1990.00 руб.", or with the currency at each and, if asked, on two lines. */
export function formatRange(
  min: number | string,
  max: number | string,
  how: { currency?: "last" | "each"; break?: boolean } = {},
): string {
  if (kopecks(min) === kopecks(max)) return formatMoney(min);
  if (how.currency !== "each") return `${amountText(min)}-${formatMoney(max)}`;
  return `${formatMoney(min)} -${how.break ? "\n" : " "}${formatMoney(max)}`;
}

type Stop = () => void;

const second = 1000;

/**
 * Acts once when a deadline comes, give or take the last second. Pages reload themselves in `act`: one that finds the
 * deadline past already acts on it once and not at every load, should the back end still think otherwise.
 */
export function onDeadline(ms: number, act: () => void): Stop {
  const seen = `deadline ${location.pathname} ${ms}`;
  if (ms <= Date.now()) {
    if (sessionStorage.getItem(seen)) return () => {};
    sessionStorage.setItem(seen, "past");
  }
  const timer = setInterval(() => {
    if (ms - Date.now() >= second) return;
    clearInterval(timer);
    act();
  }, second);
  return () => clearInterval(timer);
}

/** "00:14:59" */
export function formatDuration(ms: number): string {
  const seconds = Math.floor(ms / second);
  return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60].map(two).join(":");
}

/**
 * Tells the time since its start. The steady clock stands still while some devices sleep, and the wall clock may be set
 * back: what the wall clock has gained on the steady one between two looks was a sleep, what it has lost is nothing.
 */
export function stopwatch(): () => number {
  const wallLead = () => Date.now() - performance.now();
  const started = performance.now();
  let lead = wallLead();
  let slept = 0;
  return () => {
    const gained = wallLead() - lead;
    lead += gained;
    if (gained >= second) slept += gained;
    return performance.now() - started + slept;
  };
}

/**
 * Shows the time left, second by second, and says when it is over. The time counts from now: the clock of the device
 * may be wrong. Nothing left from the start shows nothing and ends nothing.
 */
export function countdown(msLeft: number, show: (time: string) => void, end: () => void): Stop {
  if (!(msLeft > 0)) return () => {};
  const elapsed = stopwatch();
  let timer: ReturnType<typeof setTimeout>;
  const tick = () => {
    const left = msLeft - elapsed();
    if (left <= 0) return end();
    show(formatDuration(left));
    timer = setTimeout(tick, (left % second) + 1);
  };
  tick();
  return () => clearTimeout(timer);
}
