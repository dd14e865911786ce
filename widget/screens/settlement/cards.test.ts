/*
 * Checks how orders become cards and what still keeps them from being placed. Two helpers,
 * `courier` and `store`, build orders that are complete by default, and each case spoils one
 * thing. `cards` then runs them through cardsOf with a fixed time and one told carrier, so titles,
 * dates and gaps come out the same on each run.
 */
import { expect, test } from "vitest";
import type { TempOrder, TempSubOrder } from "../../records/checkout";
import { destinationOf } from "../../shop/checkout/carriers/carriers";
import { partOf } from "../../shop/checkout/tempOrders/readOrders";
import { sampleOrder } from "../../shop/checkout/tempOrders/sampleOrder";
import { cardsOf, couponsBeside, firstGap, type ToldCarrier } from "./cards";

/**
 * Noon on 7 May 2024, as months count from 0. The delivery dates expected below are reckoned from
 * here.
 */
const now = new Date(2024, 4, 7, 12).getTime();
const home = { addressId: "6001", address: { address: "кв 5", city: "7701" }, planExpressCompany: "DPD" };
/**
 * `part` replaces `home` as a whole and isn't merged with it: `{}` makes an order without an
 * address, and a case that changes one field has to spread `home` itself.
 */
const courier = (tempId: string, part: Partial<TempSubOrder> = home, more: Partial<TempOrder> = {}) =>
  sampleOrder({ tempId, ...more }, [], part);
const store = (tempId: string, part: Partial<TempSubOrder> = { userName: "Орлов Пётр", userPhone: "+7912" }) =>
  sampleOrder({ tempId, distribution: "PICKUP" }, [], part);

/**
 * 2 to 4 days from 7 May give 9 to 11 May. The destination is that of order "1" at `home`, so
 * these dates hold only while the order still goes there.
 */
const dpd: ToldCarrier = {
  option: { expressCompany: "DPD", price: 300, minDeliveryDay: 2, maxDeliveryDay: 4 },
  destination: destinationOf(partOf(courier("1"))),
};
/**
 * The map knows a carrier for order "1" only; another courier order has been told nothing.
 */
const cards = (...orders: TempOrder[]) => cardsOf(orders, new Map([["1", dpd]]), now);
const titles = (...orders: TempOrder[]) => cards(...orders).map(({ title }) => title);

// Four orders give three cards, since the SITE_SEND one gets none. Numbers follow the sorted
// places and not the `tempId`: order "1" becomes the third.
test("stores stand first, and a lone order has no number", () => {
  const transfer = store("3", { noStockPickup: "Y" });
  expect(titles(courier("1"), store("2"), sampleOrder({ distribution: "SITE_SEND" }), transfer)).toEqual([
    "Заказ 1 - Забрать в магазине",
    "Заказ 2 - Забрать в магазине | Доставка со склада",
    "Заказ 3 - Доставка",
  ]);
  expect([...titles(transfer), ...titles(courier("1"))]).toEqual(["Забрать в магазине", "Доставка"]);
});

const day = (date: number) => new Date(2024, 4, date, 23).getTime();
/**
 * A point brings its planned dates with it, so it needs no entry in the map.
 */
const point = { ...home, shipType: "SHIP_TO_POINT", planMinDeliveryDate: day(10), planMaxDeliveryDate: day(13) };

// An undefined result covers both a card without a carrier and a carrier without dates; the table
// doesn't tell them apart.
test.each<[string, TempOrder, string | undefined]>([
  ["told by its own page", courier("1"), "09.05.2024 - 11.05.2024"],
  ["told for another order", courier("2"), undefined],
  ["dropped by the back end", courier("1", { ...home, planExpressCompany: "" }), undefined],
  ["changed without a word", courier("1", { ...home, planExpressCompany: "BOXBERRY" }), undefined],
  ["told for another address", courier("1", { ...home, addressId: "6004" }), undefined],
  ["of a point", courier("2", point), "10.05.2024 - 13.05.2024"],
])("a carrier %s", (_, order, dates) => {
  expect(cards(order)[0]?.carrier?.dates).toBe(dates);
});

const offer = { activityId: "7", productCode: "M100121", productName: "", giftAll: [] };
const withGift = courier("1", home, { giftActivities: [offer] });

// The kind of gap counts before the card's place. In the first row "4" lacks a person and "2" a
// carrier, and both stand ahead of "3", yet the missing address of "3" is reported. A name of
// blanks counts as missing, and a gift offered on a store order isn't asked for.
test.each<[TempOrder[], object | undefined]>([
  [[store("4", {}), courier("2"), courier("3", {}), withGift], { at: "address", tempId: "3" }],
  [[store("4", {}), courier("2"), withGift], { at: "carrier", tempId: "2" }],
  [[store("5"), store("4", { userName: "Орлов Пётр" }), withGift], { at: "person", tempId: "4" }],
  [
    [courier("6", { ...home, shipType: "SHIP_TO_POINT", userName: "  ", userPhone: "+7912" })],
    { at: "person", tempId: "6" },
  ],
  [[store("5"), withGift], { at: "gift", offer }],
  [[{ ...store("5"), giftActivities: [offer] }, courier("1")], undefined],
])("each order is checked for itself: address, carrier, person, gifts (%#)", (orders, gap) => {
  // The empty list means that no gift has been chosen yet, so the offer on a courier order is
  // still open.
  expect(firstGap(cards(...orders), [])).toEqual(gap);
});

test("an order's page is told the coupons of the others", () => {
  // Each `tempId` is the place in the list, "0" to "3". Order "0" holds "81" itself, and the two
  // in the middle hold no real coupon, which leaves "82".
  const orders = ["81", "none", "", "82"].map((couponId, at) => sampleOrder({ tempId: String(at), couponId }));
  expect(couponsBeside("0", orders)).toEqual(["82"]);
});
