/*
 * Plays rows of taps through `tapTick` on a fixed cart and compares what is ticked afterwards.
 * Each tap gets the ticks that the one before it returned, beginning with `noTicks`.
 */
import { expect, test } from "vitest";
import { allTicked, noTicks, type TickGroup, type Ticks, type TickTap, tapTick } from "./ticks";

/** Store S has a line that can't be ordered now, group E is whole. */
const cart: TickGroup[] = [
  {
    id: "S",
    lines: [
      { id: "s1", open: true },
      { id: "s2", open: false },
    ],
  },
  {
    id: "E",
    lines: [
      { id: "e1", open: true },
      { id: "e2", open: true },
    ],
  },
];

/**
 * Sorting puts capitals first, so the groups come before "all" and the lines, whatever the order
 * of the taps.
 */
const shown = (ticks: Ticks) =>
  [...ticks.groups, ...ticks.lines, ...(allTicked(ticks, cart) ? ["all"] : [])].sort().join(" ");

const line = (id: string) => ({ line: id });
const group = (id: string) => ({ group: id });

/**
 * Line s2 can't be ticked, which sets the two ways to a group apart: tapping group S ticks it with
 * s1 alone, while tapping s1 leaves S unticked.
 */
const cases: [why: string, taps: TickTap[], ticked: string][] = [
  ["all ticks what can be ticked", ["all"], "E S all e1 e2 s1"],
  ["all again unticks everything", ["all", "all"], ""],
  ["line by line up to the group", [line("e1"), line("e2")], "E e1 e2"],
  ["one line off takes group and all along", ["all", line("e1")], "S e2 s1"],
  ["all after that ticks what is missing", ["all", line("e1"), "all"], "E S all e1 e2 s1"],
  ["the last line brings all back", ["all", line("e1"), line("e1")], "E S all e1 e2 s1"],
  ["a line that can't be ordered keeps its group open", [group("E"), line("s1")], "E e1 e2 s1"],
  ["the group itself can be ticked, and all with it", [group("E"), group("S")], "E S all e1 e2 s1"],
  ["a group off leaves the other", ["all", group("S")], "E e1 e2"],
  ["a line that can't be ordered is never ticked", [line("s2")], ""],
];

test.each(cases)("%s", (_, taps, ticked) => {
  expect(shown(taps.reduce<Ticks>((ticks, tap) => tapTick(ticks, cart, tap), noTicks))).toBe(ticked);
});

// An empty cart needs its own rule, since `every` is true of an empty list.
test("with nothing to tick, all is not ticked", () => {
  expect(allTicked(noTicks, [])).toBe(false);
});
