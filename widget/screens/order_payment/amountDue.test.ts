/*
 * Checks which sum `amountDue` picks for a full order, a deposit and a balance, and that it gives
 * nothing when the reply doesn't settle it.
 */
import { expect, test } from "vitest";
import { amountDue } from "./amountDue";

/**
 * As a balance this makes 300 + 10 - 20 = 290, with two of the sums sent as texts.
 */
const presale = { isDepositSale: "Y", account: 400, deposit: 100, restAccount: "300", freight: "10", discount: 20 };

test.each([
  ["an order in full", { account: 1299.5, deposit: 100 }, { account: "1299.50", stockCheck: true }],
  ["a deposit", { ...presale, salePhase: "FIRST_PHASE" }, { account: "100.00", stockCheck: true }],
  ["a balance, partly in texts", { ...presale, salePhase: "SECOND_PHASE" }, { account: "290.00", stockCheck: false }],
  [
    "a balance without a fee",
    { ...presale, salePhase: "SECOND_PHASE", freight: null },
    { account: "280.00", stockCheck: false },
  ],
  ["a pre-sale in no known phase", presale, undefined],
  ["no amount", {}, undefined],
  ["no record", undefined, undefined],
])("%s", (_, sent, due) => {
  expect(amountDue(sent)).toEqual(due);
});
