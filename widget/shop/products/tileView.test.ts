/*
 * Checks what `tileView` makes of a card in each kind of list. Every case runs at noon on 5 March
 * with the campaign "Week", and offers are dated around that day. Only the fields that a case
 * names are compared, so a new field in the view breaks none of them.
 */
import { expect, test, vi } from "vitest";
import { type Card, readCard } from "./card";
import { type Listed, type TileView, tileView } from "./tileView";

// Vitest lifts this above the imports, so `pictures.ts` already gets the fake when `tileView`
// loads it.
vi.mock("../../script/app", () => import("../../script/app.fake"));

const t = {
  concessional_rate: "Sale",
  time_doptimal: "Offer",
  new_product: "New",
  pre_sale: "Pre-order",
  sell_out: "Sold out",
  disable: "Gone",
  jiezhi: "Until",
  Initial_listing_price: "Was",
};
/**
 * Months count from 0, so 2 is March.
 */
const march = (day: number) => new Date(2024, 2, day, 12).getTime();
/**
 * `maxPrice` stays NaN unless given, which makes 990 a single price and not a range.
 */
const card = (facts: Partial<Card> = {}) =>
  readCard({ productCode: "M1", name: "Dress", code: "1", fullName: "Long dress", minPrice: 990, ...facts });
/**
 * Sets both label fields, for the grid reads its label from `labelCode`, while rows and the check
 * for a running offer go by `label`.
 */
const offer = (from: number, to: number) => ({
  label: "time_doptimal",
  labelCode: "time_doptimal",
  originPrice: 1500,
  timeLimitedBegin: march(from),
  timeLimitedEnd: march(to),
});
/**
 * The five characters before ".jpg", such as COL00, are what a listing cuts out to find the SKU's
 * picture.
 */
const chips = (count: number) => Array.from({ length: count }, (_, at) => `/chip/COL0${at}.jpg`);
/**
 * Matches any array of this length, whatever addresses it holds.
 */
const swatches = (length: number) => expect.objectContaining({ length });
/**
 * The empty colour leaves the main picture in place.
 */
const favourite = (facts: Partial<Card>, valid = true): Listed => ({
  list: "favourites",
  card: card(facts),
  colour: "",
  valid,
});

// Seen from 5 March, `offer(1, 2)` is past, `offer(1, 7)` runs and `offer(6, 7)` is yet to begin.
// The grid tells the last day even of a past offer, the other lists tested only that of a running
// one. Seven chips mean more colours in a strip of recent products, but not in the grid, where it
// takes eight. Recent cards count as sold out unless `stock` is "Y", so a blank one does.
test.each<[string, Listed, Partial<TileView>]>([
  ["a range in the listing", { list: "grid", card: card({ maxPrice: 1990 }) }, { price: "990.00-1990.00\u00a0руб." }],
  [
    "a range in a strip",
    { list: "recommended", card: card({ maxPrice: 1990 }) },
    { price: "990.00\u00a0руб. -\n1990.00\u00a0руб." },
  ],
  ["equal sizes", { list: "grid", card: card({ minSize: "M", maxSize: "M" }) }, { sizes: "M" }],
  ["no price at all", { list: "grid", card: readCard({ productCode: "M1" }) }, { price: "", rating: undefined }],
  [
    "a past offer in the grid",
    { list: "grid", card: card(offer(1, 2)) },
    { offerEnd: "Until\u00a002.03", listPrice: "", label: "Offer", labelTone: "sale" },
  ],
  ["an offer in rows", { list: "rows", card: card(offer(1, 7)) }, { listPrice: "Was：1500.00\u00a0руб." }],
  [
    "a running offer on the product page",
    { list: "recent", card: card(offer(1, 7)), chips: [] },
    { offerEnd: "Until\u00a007.03", listPrice: "", title: "Long dress" },
  ],
  [
    "a past offer in the cart",
    { list: "recentInCart", card: card(offer(1, 2)), chips: [] },
    { offerEnd: "", listPrice: "Was 1500.00\u00a0руб." },
  ],
  ["an offer yet to begin", { list: "recommended", card: card(offer(6, 7)) }, { offerEnd: "" }],
  ["seven colours", { list: "grid", card: card({ chipPic: chips(7) }) }, { swatches: swatches(7), moreColours: false }],
  ["eight colours", { list: "grid", card: card({ colorPic: chips(8) }) }, { swatches: swatches(7), moreColours: true }],
  ["seven kept colours", { list: "recent", card: card(), chips: chips(7) }, { moreColours: true, soldOut: true }],
  [
    "a SKU's picture over its chip",
    { list: "grid", card: card({ chipPic: chips(1) }) },
    { swatches: [["/ru/estore/chip/COL00.jpg", "/ru/estore/pelma/test/M1/sku/285/COL00.jpg"]] },
  ],
  ["a campaign as a favourite", favourite({ labelCode: "active_tags" }), { label: "Week", labelTone: "quiet" }],
  [
    "a campaign viewed recently",
    { list: "recent", card: card({ label: "active_tags" }), chips: [] },
    { label: "Week", labelTone: "sale", priceColour: "var(--sale)" },
  ],
  [
    "a pre-sale favourite",
    favourite({ labelCode: "new_product", preSaleName: "x" }),
    { label: "New", labelTone: "sale" },
  ],
  ["a favourite off sale", favourite({ approval: "AUTODELIST" }), { gone: "Gone" }],
  ["an invalid favourite", favourite({ approval: "LIST" }, false), { gone: "Gone" }],
  ["a favourite not yet on sale", favourite({ approval: "BE_GOING_TO_LIST" }), { gone: "" }],
  [
    "a similar product goes by its file",
    { list: "similar", card: card({ preSaleName: "x", hasStock: "Y" }), file: card({ ...offer(1, 7), hasStock: "N" }) },
    { label: "Pre-order", labelTone: "sale", soldOut: true, offerEnd: "Until\u00a007.03" },
  ],
])("%s", (_, listed, expected) => {
  expect(tileView(listed, { t, now: march(5), campaign: "Week" })).toMatchObject(expected);
});
