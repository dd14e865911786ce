/*
 * Plays taps on a cart whose lines and groups hold their ticks in signals, and compares the names
 * of those ticked afterwards. The functions under test change the signals in place and return
 * nothing, so each case starts from a new cart and reads the result from the same objects it has
 * tapped.
 */
import { type Signal, signal } from "@preact/signals";
import { expect, test } from "vitest";
import { allTicked, setTicks, type TickGroup, type TickLine, tapLine } from "./ticks";

/**
 * An explicit `undefined` for the tick would bring the default signal back, which is why the line
 * without a tick is written out by itself below.
 */
const line = (level: "normal" | "waiting", ticked: Signal<boolean> | undefined = signal(false)): TickLine => ({
  ticked,
  status: signal({ level }),
});

/** Store S has a line that can't be ordered now; group E is whole, but for one that is never ordered from the cart. */
function sampleCart() {
  // New signals at every call keep the ticks of one case out of the next. Only `neverTicked` is
  // shared, and it has no tick to carry over.
  const lines = { s1: line("normal"), s2: line("waiting"), e1: line("normal"), e2: line("normal"), e3: neverTicked };
  const groups = {
    S: { ticked: signal(false), lines: [lines.s1, lines.s2] },
    E: { ticked: signal(false), lines: [lines.e1, lines.e2, lines.e3] },
  };
  return { lines, groups };
}
const neverTicked: TickLine = { ticked: undefined, status: signal({ level: "normal" }) };

type Cart = ReturnType<typeof sampleCart>;

/** Taps the ticks by their names and names those that are ticked then. */
function after(taps: string): string {
  const { lines, groups } = sampleCart();
  const all: TickGroup[] = Object.values(groups);
  for (const tap of taps.split(" ")) {
    if (tap === "all") setTicks(all, !allTicked(all));
    else if (tap in groups)
      setTicks([groups[tap as keyof Cart["groups"]]], !groups[tap as keyof Cart["groups"]].ticked.value);
    else tapLine(all, lines[tap as keyof Cart["lines"]]);
  }
  // Names come in the order in which the cart was written, groups before lines, so the expected
  // texts read "S E s1 e1 e2" however the taps went. A line without a tick drops out here.
  const ticked = Object.entries({ ...groups, ...lines }).filter(([, { ticked }]) => ticked?.value);
  return [...ticked.map(([name]) => name), ...(allTicked(all) ? ["all"] : [])].join(" ");
}

// Group E holds a line without a tick, yet e1 and e2 alone make it whole: a missing tick doesn't
// count against its group. The waiting s2 does, so s1 alone never ticks S.
test.each([
  ["all ticks what can be ticked", "all", "S E s1 e1 e2 all"],
  ["all again unticks everything", "all all", ""],
  ["line by line up to the group", "e1 e2", "E e1 e2"],
  ["one line off takes group and all along", "all e1", "S s1 e2"],
  ["all after that ticks what is missing", "all e1 all", "S E s1 e1 e2 all"],
  ["the last line brings all back", "all e1 e1", "S E s1 e1 e2 all"],
  ["a line that can't be ordered keeps its group open", "E s1", "E s1 e1 e2"],
  ["the group itself can be ticked, and all with it", "E S", "S E s1 e1 e2 all"],
  ["a group off leaves the other", "all S", "E e1 e2"],
  ["a line that can't be ordered is never ticked", "s2", ""],
])("%s", (_, taps, ticked) => {
  expect(after(taps)).toBe(ticked);
});

test("with nothing to tick, all is not ticked", () => {
  expect(allTicked([])).toBe(false);
});
