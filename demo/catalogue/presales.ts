/** Goods that are ordered with a deposit now and paid in full later. */
import type { Presale } from "../backend/world";
import { day, minute } from "../durations";

/**
 * Every time is an offset from now, so a world born at any moment gets its rounds at the same
 * stages. In each round balanceFromAt equals depositToAt: the balance opens at the moment the
 * deposits end, so the two must be changed together. Round 8102, for instance, left its warm-up 7
 * days ago, takes deposits for 60 more minutes and then balances until day 7. FIXED_TIME carries a
 * deliveryAt, RELATIVE_TIME only a number of days. Products recur, so it is the id that tells
 * rounds apart. Price keys have the form of skuId: "1001130902" is 100113, colour 09, second size.
 */
export const bornPresales = (now: number): Presale[] => [
  {
    id: "8101",
    product: "M100113",
    warmFromAt: now - 7 * day,
    warmToAt: now + minute,
    depositToAt: now + 10 * day,
    balanceFromAt: now + 10 * day,
    balanceToAt: now + 17 * day,
    promise: { timeType: "FIXED_TIME", deliveryAt: now + 21 * day, days: 0 },
    prices: {
      "1001130901": { price: 299900, deposit: 10000 },
      "1001130902": { price: 299900, deposit: 15000 },
    },
  },
  {
    id: "8102",
    product: "M100114",
    warmFromAt: now - 14 * day,
    warmToAt: now - 7 * day,
    depositToAt: now + 60 * minute,
    balanceFromAt: now + 60 * minute,
    balanceToAt: now + 7 * day,
    promise: { timeType: "RELATIVE_TIME", days: 7 },
    prices: { "1001140901": { price: 299900, deposit: 30000 } },
  },
  // Earlier rounds, which take no deposit any more: the balances of two are due, the third is over.
  {
    id: "8103",
    product: "M100113",
    warmFromAt: now - 40 * day,
    warmToAt: now - 35 * day,
    depositToAt: now - 8 * day,
    balanceFromAt: now - 8 * day,
    balanceToAt: now + 6 * day,
    promise: { timeType: "FIXED_TIME", deliveryAt: now + 10 * day, days: 0 },
    prices: {
      "1001130901": { price: 299900, deposit: 10000 },
      "1001130902": { price: 299900, deposit: 15000 },
    },
  },
  {
    id: "8104",
    product: "M100114",
    warmFromAt: now - 40 * day,
    warmToAt: now - 35 * day,
    depositToAt: now - 15 * day,
    balanceFromAt: now - 15 * day,
    balanceToAt: now + 6 * day,
    promise: { timeType: "RELATIVE_TIME", days: 7 },
    prices: { "1001140901": { price: 299900, deposit: 30000 } },
  },
  {
    id: "8105",
    product: "M100114",
    warmFromAt: now - 70 * day,
    warmToAt: now - 60 * day,
    depositToAt: now - 50 * day,
    balanceFromAt: now - 50 * day,
    balanceToAt: now - 43 * day,
    promise: { timeType: "RELATIVE_TIME", days: 7 },
    prices: { "1001140901": { price: 299900, deposit: 30000 } },
  },
];
