/** Анна's orders: each shows the order screens in a state of its own. `past.ts` makes an order of a row. */
import { storeCode } from "../places/stores";
import type { Way, World } from "../world";
import { type PastOrder, pastOrder } from "./past";

/**
 * Builds sample orders from short rows and adds them to a world. The rows come from three lists:
 * hand-written ones, one a month collected in a store, and binned ones. addAnnasOrders joins the
 * lists, sorts them by age, has pastOrder make an order of each row and pushes the results onto
 * world.orders. Ages are counted in days, so this constant lets a row say five minutes as 5 / 1440
 * of a day.
 */
const minute = 1 / (24 * 60);

/**
 * These SKUs become the keys of a row's goods. JavaScript lists whole-number keys of this size in
 * rising order, however they were written, so one(jumper, scarf) yields the scarf first:
 * 1001020901 comes before 1001071002.
 */
const dress = "1001010902";
const scarf = "1001020901";
const trainers = "1001040901";
const shirt = "1001050902";
const trousers = "1001060902";
const jumper = "1001071002";
const parka = "1001130901";
const blanket = "1001140901";
const jacket = "1001180901";
const bag = "1001210902";
/** One of the hundred basics, in size M. */
const basic = (number: number) => `${100201 + number}0902`;

const inStore = (number: number): Way => ({ distribution: "PICKUP", store: storeCode(number), transfer: false });
/**
 * It names a store but is not PICKUP, so the steps treat such an order as one to send, not one to
 * collect.
 */
const fromStore: Way = { distribution: "SITE_SEND", store: storeCode(1), transfer: false };
const point = {
  id: "9101",
  name: "Boxberry на Тверской",
  address: "г Москва, ул Тверская, д 3",
  hours: "Пн-Пт 10:00-21:00,Сб-Вс 10:00-18:00",
  phone: "+7 800 555-02-02",
};

/**
 * A SKU named twice is still one key with 1 piece, so larger counts are written out, as in {
 * [shirt]: 3 }.
 */
const one = (...skus: string[]) => Object.fromEntries(skus.map((sku) => [sku, 1]));
/**
 * The index runs from 0 to count - 1: several(12, (at) => basic(40 + at)) gives basics 40 to 51.
 */
const several = <T>(count: number, row: (index: number) => T): T[] => Array.from({ length: count }, (_, at) => row(at));

/**
 * Numbers 1 to 27 stay clear of the generated lists, which use 101 to 118 and 201 to 225. In row 7
 * the two parcels hold one dress each, which leaves the shirt unsent and fits PARTIAL_SHIP.
 */
const told: PastOrder[] = [
  { no: 1, days: 5 * minute, status: "UNPAID", goods: { [basic(98)]: 2, [basic(97)]: 1 } },
  { no: 2, days: 58.5 * minute, status: "UNPAID", goods: one(basic(96)) },
  { no: 3, days: 0.2, status: "WAIT_SHIP", goods: { [dress]: 2, [shirt]: 1, [bag]: 1 }, discount: 477.9 },
  { no: 4, days: 0.5, status: "WAIT_SHIP", goods: one(scarf) },
  { no: 5, days: 1, status: "WAIT_SHIP", goods: one(jumper, scarf), cash: true },
  { no: 6, days: 1.5, status: "WAIT_SHIP", goods: one(trousers), cash: true },
  { no: 7, days: 3, status: "PARTIAL_SHIP", goods: { [dress]: 2, [shirt]: 1 }, parcels: [one(dress), one(dress)] },
  // 333.33 a piece, the last one 333.34.
  { no: 8, days: 3.5, status: "SHIPPED", goods: { [shirt]: 3 }, price: 400, discount: 200 },
  { no: 9, days: 4, status: "SHIPPED", goods: one(jumper), cash: true, carrier: "RUPOST" },
  { no: 10, days: 4.3, status: "SHIPPED", goods: one(trousers), carrier: "BOXBERRY", facts: { point } },
  { no: 11, days: 4.6, status: "SHIPPED", goods: one(scarf), way: fromStore, address: "6002" },
  { no: 12, days: 4.8, status: "WAIT_SHIP", goods: one(shirt), way: inStore(1) },
  { no: 13, days: 5, status: "WAIT_PICK", goods: one(dress, scarf), way: inStore(2) },
  { no: 14, days: 11, status: "CLOSED", goods: one(jumper), way: inStore(4), facts: { uncollected: true } },
  { no: 15, days: 12, status: "FINISHED", goods: one(dress, bag, jacket, trainers), discount: 548, additional: 100 },
  // A line for each state of a claim.
  { no: 16, days: 14, status: "FINISHED", goods: one(...several(12, (at) => basic(40 + at)), basic(99)) },
  { no: 17, days: 16, status: "FINISHED", goods: one(jumper, trousers), cash: true, address: "6003" },
  { no: 18, days: 18, status: "FINISHED", goods: { [shirt]: 5 } },
  { no: 19, days: 20, status: "CANCELLED", goods: one(trainers) },
  { no: 20, days: 22, status: "CLOSED", goods: one(dress, scarf) },
  { no: 21, days: 24, status: "FINISHED", goods: one(trousers), facts: { noReviews: true } },
  { no: 22, days: 25, status: "WAIT_SHIP", goods: one(bag) },
  { no: 23, days: 26, status: "WAIT_REST_PAY", goods: one(parka), presale: "8103" },
  { no: 24, days: 27, status: "WAIT_REST_PAY", goods: one(blanket), presale: "8104", address: "6002" },
  { no: 25, days: 28, status: "WAIT_REST_PAY", goods: one(parka), presale: "8103", way: fromStore },
  { no: 26, days: 54, status: "REST_PAY_CANCELLED", goods: one(blanket), presale: "8105" },
  { no: 27, days: 20 * minute, status: "UNPAID", goods: one(blanket), presale: "8102" },
];

/** One a month, for pages of vouchers and for earlier years. */
const collected = several<PastOrder>(18, (at) => ({
  no: 101 + at,
  days: 30.5 * (at + 1),
  status: "FINISHED",
  goods: one(basic(at)),
  way: inStore(at % 2 ? 8 : 1),
}));

/** Twelve a week apart, the rest two months apart. */
const deleted = several<PastOrder>(25, (at) => ({
  no: 201 + at,
  days: at < 12 ? 7 * (at + 1) : 84 + 61 * (at - 11),
  status: at % 3 ? "FINISHED" : "CANCELLED",
  goods: at === 1 ? one(dress, bag) : one(basic(60 + at)),
  ...(at === 2 && { way: fromStore }),
  binned: true,
}));

export function addAnnasOrders(world: World, now: number): void {
  // The spread makes a new array, so sorting leaves the three lists as they are. The last binned
  // row is 84 + 61 * 13 = 877 days old and goes first; row 1, five minutes old, goes last.
  const oldestFirst = [...told, ...collected, ...deleted].sort((row, other) => other.days - row.days);
  world.orders.push(...oldestFirst.map((row) => pastOrder(world, row, now)));
}
