/*
 * Pins down the order in which barOf weighs its inputs, since several of them can hold at once.
 * Each row names only what differs from an ordinary visit.
 */
import { expect, test } from "vitest";
import { type Bar, barOf, type Situation } from "./bar";

const ordinary: Situation = {
  sale: "open",
  soldOut: false,
  purpose: undefined,
  phase: undefined,
  anonymous: false,
  termsAwaited: false,
};

// Where two inputs compete, the row shows the winner: purpose 2 beats soldOut, and an ended sale
// beats even a deposit phase.
test.each<[Partial<Situation>, Bar]>([
  [{ anonymous: true }, "normal"],
  [{ soldOut: true }, "soldOut"],
  [{ purpose: 1 }, "confirmBuy"],
  [{ purpose: 2, soldOut: true }, "confirmAdd"],
  [{ purpose: 3 }, "pay"],
  [{ sale: "announced", soldOut: true }, "timed"],
  [{ sale: "announced", purpose: 3 }, "timedInLayer"],
  [{ sale: "announced", purpose: 4 }, "timedAdd"],
  [{ termsAwaited: true, purpose: 1 }, "termsAwaited"],
  [{ phase: "warmUp", purpose: 3 }, "warmUp"],
  [{ phase: "deposit", purpose: 1 }, "deposit"],
  [{ phase: "deposit", purpose: 3 }, "pay"],
  [{ phase: "deposit", purpose: 3, anonymous: true }, "signIn"],
  [{ sale: "ended", phase: "deposit", purpose: 3 }, "delisted"],
])("%o shows the bar %s", (situation, bar) => {
  expect(barOf({ ...ordinary, ...situation })).toBe(bar);
});
