/*
 * Checks what one set of pre-sale terms yields for the phase, the amounts and the delivery
 * promise. Each test spreads or reads the shared terms and never changes them.
 */
import { expect, test } from "vitest";
import type { PresaleInfo } from "../../../records/goods";
import { amountsOf, blankTerms, deliveryPromise, phaseAt } from "./terms";

/**
 * The product's ranges are wider than the amounts of SKU "M", so a mix-up of the two shows.
 */
const terms: PresaleInfo = {
  ...blankTerms,
  warmDateEnd: 5000,
  preSalePriceMin: 2999,
  preSalePriceMax: 3499,
  earnestMin: 100,
  earnestMax: 150,
  skuInfo: [{ skuCode: "M", skuPreSalePrice: 3499, skuEarnest: 150 }],
  beginDeliveryTime: new Date(2027, 4, 7, 9, 5).getTime(),
  afterPayDay: 7,
};

test("the last millisecond of the warm-up still belongs to it", () => {
  expect([phaseAt(terms, 5000), phaseAt(terms, 5001)]).toEqual(["warmUp", "deposit"]);
});

test("only a SKU that the terms name has amounts of its own", () => {
  expect(amountsOf(terms, "M")).toEqual({ price: [3499, 3499], deposit: [150, 150] });
  expect(amountsOf(terms, "S")).toEqual({ price: [2999, 3499], deposit: [100, 150] });
});

// Month 4 is May, as months count from 0.
test.each([
  ["FIXED_TIME", "от 2027.05.07 Начать доставку"],
  ["RELATIVE_TIME", "После того, как клиент заплатил 7 День начинается доставка"],
  ["NO_TIME", ""],
] as const)("%s promises %o", (timeType, promise) => {
  expect(deliveryPromise({ ...terms, timeType })).toBe(promise);
});
