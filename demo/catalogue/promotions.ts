/** What the shop offers these weeks, in the order in which the offers apply. */
import type { Promotion } from "../backend/world";
import { day } from "../durations";

/**
 * One array object shared by three of the offers and by all worlds: adding a code to it would
 * change them all.
 */
const forAll: string[] = [];
const firstSeven = ["M100101", "M100102", "M100103", "M100104", "M100105", "M100106", "M100107"];

export function bornPromotions(now: number): Promotion[] {
  const span = { fromAt: now - 7 * day, toAt: now + 30 * day };
  // Money is in hundredths of a rouble: from 300000 is the 3000 roubles of the name. The unit of
  // value depends on kind: 10 is a percentage for "percent", while 10000 is 100 roubles for "app".
  return [
    {
      id: "8201",
      name: "Скидка 10% при покупке от 3000 руб.",
      kind: "percent",
      products: firstSeven,
      ways: ["EXPRESS", "PICKUP", "SITE_SEND"],
      from: 300000,
      value: 10,
      ...span,
    },
    {
      id: "8202",
      name: "Ещё 100 руб. скидки в приложении от 4000 руб.",
      kind: "app",
      products: forAll,
      ways: ["EXPRESS", "PICKUP", "SITE_SEND"],
      from: 400000,
      value: 10000,
      ...span,
    },
    {
      id: "8203",
      name: "Бесплатная доставка от 5000 руб.",
      kind: "delivery",
      products: forAll,
      ways: ["EXPRESS"],
      from: 500000,
      value: 0,
      ...span,
    },
    {
      id: "8204",
      name: "Сумка в подарок при заказе от 2000 руб.",
      kind: "gift",
      products: forAll,
      ways: ["EXPRESS"],
      from: 200000,
      value: 0,
      gift: "M100121",
      ...span,
    },
  ];
}
