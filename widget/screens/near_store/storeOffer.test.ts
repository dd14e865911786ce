/*
 * Checks which words and button a store gets for a wish, which stores get a card, and how
 * distances are written. The rows hold raw reply fields that pass through `nearbyStores` first, so
 * a change in how replies are read can fail these tests too. A row names just what differs from an
 * ordinary store and wish.
 */
import { expect, test } from "vitest";
import type { NearbyStore } from "../../records/stores";
import { distanceText, nearbyStores } from "../../shop/stores/nearbyStores";
import { hasCard, storeOffer, type Wish } from "./storeOffer";

/**
 * The defaults describe a store that is online and open for pick-up; `facts` is spread last and
 * wins. A count left out has to come back as NaN, for `storeOffer` then turns to the level in
 * words.
 */
function store(facts: Partial<NearbyStore>): NearbyStore {
  const [read] = nearbyStores([{ shopStatus: "ONLINE", isPickup: "Y", pickupLimit: "Y", ...facts }]);
  if (!read) throw new Error("No store");
  return read;
}

const counts = (siteStock: number, skuExpressStock: number) => ({ siteStock, skuExpressStock });
const transfer = expect.stringContaining("будет доставлен со склада");

// With 2 in the store, 5 in the warehouse and 3 wanted, the goods are sent. With 2 and 25 but 1
// wanted, the store could serve it alone, so the thresholds decide: 2 is below the low one of 3,
// and the offer is "lacking". An undefined button means that none is drawn.
test.each<[string, Partial<NearbyStore>, Partial<Wish>, unknown, string | undefined]>([
  ["the warehouse makes up for the store", counts(2, 5), { quantity: 3 }, transfer, "active"],
  ["an empty store gets it sent", counts(0, 1), {}, transfer, "active"],
  ["the last pieces are not sold", counts(2, 25), {}, "Нет в наличии", "lacking"],
  ["at the lower threshold", counts(3, 0), {}, "Количество товара ограничено", "active"],
  ["below the upper one", counts(9, 0), {}, "Количество товара ограничено", "active"],
  ["at the upper one", counts(10, 0), {}, "В наличии", "active"],
  ["suspended", { ...counts(10, 0), pickupLimit: "N" }, {}, "Закрыт", "suspended"],
  ["no SKU", counts(0, 5), { sku: false }, "", "active"],
  ["no SKU, suspended", { pickupLimit: "N" }, { sku: false }, "", "suspended"],
  ["no SKU, an unknown word for pick-up", { pickupLimit: "P" }, { sku: false }, "", undefined],
  ["no SKU, nothing said of pick-up", { pickupLimit: "" }, { sku: false }, "", undefined],
  ["a level in place of a count", { stockLevel: "库存紧张" }, {}, "库存紧张", "active"],
  ["a store that lacks it is not closed", { stockLevel: "ПОСТОЯННО ЗАКРЫТО" }, {}, "Нет в наличии", "lacking"],
  ["an unknown word", { stockLevel: "?" }, {}, "?", undefined],
  ["no thresholds", counts(2, 0), { thresholds: undefined }, "", "active"],
  ["no thresholds, by transfer", counts(2, 5), { quantity: 3, thresholds: undefined }, transfer, "active"],
])("%s", (_, facts, wish, text, button) => {
  // A row's `thresholds: undefined` does replace the default, since spreading copies a key even
  // when its value is undefined.
  const offer = storeOffer(store(facts), { quantity: 1, sku: true, thresholds: { low: 3, high: 10 }, ...wish });
  expect([offer.text, offer.button]).toEqual([text, button]);
});

// Either count is enough: 5 in the warehouse covers 3 although the store has 2. A quantity of 0 is
// taken as 1, so 0 and 0 give no card. A missing count is NaN, which is not less than 3, and the
// card stays.
test.each<[Partial<NearbyStore>, number, boolean]>([
  [counts(2, 5), 3, true],
  [counts(2, 2), 3, false],
  [counts(0, 0), 0, false],
  [{ siteStock: 0 }, 3, true],
  [{ ...counts(9, 9), shopStatus: "OFFLINE" }, 1, false],
  [{ ...counts(9, 9), isPickup: "N" }, 1, false],
])("a card for %o, %i wanted: %s", (facts, quantity, card) => {
  expect(hasCard(store(facts), quantity)).toBe(card);
});

// Rounding 999.7 would give "1000m" just below the point where kilometres begin. 1260 is 1.26 km
// and becomes "1.3km".
test("metres are cut off, kilometres rounded", () => {
  expect([999.7, 1000, 1260].map(distanceText)).toEqual(["999m", "1.0km", "1.3km"]);
});
