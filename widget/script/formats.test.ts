/*
 * Checks how dates and amounts are written, and how countdowns and deadlines behave as time
 * passes. The first tests call pure functions. The later ones run on fake timers that start at
 * `start`, with a stubbed `location` and `sessionStorage`, because `onDeadline` reads both. They
 * move time by hand and look at what was shown or called.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { countdown, formatDate, formatMoney, formatRange, onDeadline } from "./formats";

test.each([
  ["DD.MM.YYYY HH:mm:ss", "05.03.2017 09:07:04"],
  ["YYYY-M-D HH:mm:ss", "2017-3-5 09:07:04"],
  ["MM月DD日", "03月05日"],
  ["DD.MM HH:mm", "05.03 09:07"],
])("a date as %s is %s", (pattern, text) => {
  // The date is built from local parts and written in local parts, so the result is the same in
  // every time zone. Month 2 is March.
  expect(formatDate(new Date(2017, 2, 5, 9, 7, 4).getTime(), pattern)).toBe(text);
});

// `Number` turns these into 0 or NaN, and `formatDate` writes nothing for either.
test.each([0, undefined, null, Number.NaN, "soon"])("%s is no date", (ms) => {
  expect(formatDate(ms, "DD.MM.YYYY")).toBe("");
});

test("amounts have two decimals and their currency", () => {
  expect(formatMoney(1990.5)).toBe("1990.50\u00a0руб.");
  // The sum is slightly more than 0.3; rounding to 30 whole kopecks gives "0.30".
  expect(formatMoney(0.1 + 0.2, { side: "before" })).toBe("руб.\u00a00.30");
  expect(formatRange(990, 1990)).toBe("990.00-1990.00\u00a0руб.");
  expect(formatRange(990, 1990, { currency: "each", break: true })).toBe("990.00\u00a0руб. -\n1990.00\u00a0руб.");
  // A number and a text are compared in kopecks, 99000 each, so they are one price and not a
  // range.
  expect(formatRange(990, "990.00")).toBe("990.00\u00a0руб.");
});

const start = new Date(2024, 4, 7, 12).getTime();

// The map is new for each test, so a deadline recorded as past in one test can't silence another.
// Like the real storage, the stub gives null for an unknown key.
beforeEach(() => {
  vi.useFakeTimers({ now: start });
  const kept = new Map<string, string>();
  vi.stubGlobal("location", { pathname: "/pages/a.html" });
  vi.stubGlobal("sessionStorage", {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => kept.set(key, value),
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

// With 1500 ms left the first time is shown at once. The next look comes after 501 ms, with 999 ms
// left, and the last 1000 ms later, at -1, which ends it. With nothing left at the start, not even
// the end is told.
test.each<[number, string[]]>([
  [1500, ["00:00:01", "00:00:00", "end"]],
  [0, []],
  [-5, []],
])("%s ms left count down as %j", (left, told) => {
  const heard: string[] = [];
  countdown(
    left,
    (time) => heard.push(time),
    () => heard.push("end"),
  );
  vi.advanceTimersByTime(5000);
  expect(heard).toEqual(told);
});

// The hour is half a second short, so the first look after the start comes at 501 ms. A sleep of
// ten minutes then leaves 2998999 ms, which is 00:49:58. A clock set back takes nothing off and
// adds nothing, leaving 3598999 ms.
test.each([
  ["a sleep of ten minutes", [10], "00:49:58"],
  ["a sleep past the end", [61], "end"],
  ["a clock set back", [-180], "00:59:58"],
  ["a clock set back, then a sleep", [-180, 10], "00:49:57"],
])("an hour counts down over %s", (_, jumps, told) => {
  // In the last case the sleep has to be measured from the clock as it was set back. Measured from
  // the start, ten minutes forward would still look like a loss of 170 minutes and be ignored.
  const heard: string[] = [];
  countdown(
    3_599_500,
    (time) => heard.push(time),
    () => heard.push("end"),
  );
  for (const minutes of jumps) {
    // Moves the wall clock alone: timers and the steady clock stand still.
    vi.setSystemTime(Date.now() + minutes * 60_000);
    // Long enough for exactly one look after each jump: at 501 ms, and in the second round at 1501
    // ms.
    vi.advanceTimersByTime(1000);
  }
  expect(heard.at(-1)).toBe(told);
});

test("a hundred hours stay hours", () => {
  const show = vi.fn();
  // The first time is shown before `countdown` returns, so it can be stopped at once. Padding to
  // two digits doesn't shorten the three of the hours.
  countdown(100 * 3_600_000, show, () => {})();
  expect(show).toHaveBeenCalledWith("100:00:00");
});

test("a deadline acts once, within its last second", () => {
  const act = vi.fn();
  // The checks come once a second: 2500 ms are left at the first, 1500 at the second and 500 at
  // the third, which is the first below a second and acts.
  onDeadline(start + 3500, act);
  vi.advanceTimersByTime(2000);
  expect(act).not.toHaveBeenCalled();
  vi.advanceTimersByTime(10_000);
  expect(act).toHaveBeenCalledTimes(1);
});

test("a page that loads again and again behind a deadline acts on it once", () => {
  // Stands for a page that reloads itself in `act` and sets the same deadline again. The first
  // call records the deadline as past and acts a second later; the call from within `act` finds
  // that record and starts no timer.
  const act = vi.fn(() => onDeadline(start - 1, act));
  onDeadline(start - 1, act);
  vi.advanceTimersByTime(10_000);
  expect(act).toHaveBeenCalledTimes(1);
});
