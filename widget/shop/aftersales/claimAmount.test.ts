/*
 * Checks what a claim pays back, to the kopeck, by varying one line of three pieces.
 */
import { expect, test } from "vitest";
import { type ClaimedPieces, claimAmount } from "./claimAmount";

/**
 * Three times 333.33 is 999.99; the last piece costs 0.01 more, so the whole line comes to 1000.
 */
const three: ClaimedPieces = { n: 3, max: 3, unitPrice: 333.33, lastPrice: 333.34, whole: true, left: 1000 };

test.each<[string, Partial<ClaimedPieces>, number]>([
  ["all pieces hold the last one", {}, 1000],
  ["fewer don't", { n: 2 }, 666.66],
  ["the fee comes on top", { freight: 300 }, 1300],
  ["also of one piece", { n: 1, freight: 300 }, 633.33],
  ["the last piece has not been shipped", { n: 2, max: 2, whole: false }, 666.66],
  ["the last piece is all that is left", { n: 1, max: 1, left: 333.34 }, 333.34],
  ["never above the money left", { left: 500 }, 500],
  ["nor for fewer pieces, and the fee is not cut", { n: 2, left: 500, freight: 300 }, 800],
  ["never below 0", { n: 1, left: -200 }, 0],
  ["earlier claims don't eat the fee", { left: -200, freight: 300 }, 300],
  ["no piece costs nothing", { n: 0, max: 0 }, 0],
])("%s", (_, change, amount) => {
  expect(claimAmount({ ...three, ...change })).toBe(amount);
});
