/** Places the orders that a request names: all of them, or none. */
import type { FormalOrderReply } from "../../../widget/records/checkout";
import { answer, refuse } from "../call";
import { couponOf } from "../customers/coupons";
import { timeToPay } from "../orders/life";
import { type Price, price } from "../price";
import type { Sent } from "../sent";
import { pieces, placeOf, setPieces } from "../stock";
import {
  type Customer,
  kopecks,
  newId,
  type Order,
  type OrderLine,
  type OrderPrice,
  skuOf,
  type TempOrder,
  type World,
} from "../world";
import { parcelOf, tempOrderOf } from "./parcel";
import { type Checkout, type Entry, refusePlacing } from "./refusals";
import { placedPoint } from "./toPoint";

/**
 * Shared answer for a temporary id that no longer leads to a usable order, here and in the
 * handlers.
 */
export const unknownOrder = (): Response => refuse("OD_UPDATE_07", "Этот заказ уже оформлен или больше не действует.");

/**
 * Joins what is stored and priced with what the request claims, so the checks can compare the two
 * sides. It refuses nothing itself.
 */
export function readEntry(world: World, customer: Customer, order: TempOrder, priced: Price, sent: Sent): Entry {
  const couponId = sent.text("couponsId");
  const offers = priced.promotions.filter(({ kind }) => kind === "gift");
  // Goes through the gifts on offer, not those asked for, so a choice for a promotion that doesn't
  // apply is ignored. A chosen SKU counts only if it belongs to the promotion's gift product, and
  // an offer yields one gift at most.
  const gifts = offers.flatMap(({ id, gift }) => {
    const choice = sent.list("gifts").find((one) => one.text("activityId") === id);
    const sku = choice && skuOf(world, choice.text("productId"));
    return sku && sku.product === gift ? [sku.id] : [];
  });
  return {
    order,
    price: priced,
    couponId,
    coupon: couponOf(world, customer, couponId),
    promised: sent.list("activities").map((activity) => activity.text("id")),
    gifts,
  };
}

/**
 * A gift is an ordinary order line at price 0, so it takes a piece from stock like a bought one.
 */
export const giftLine = (world: World, sku: string): OrderLine => ({
  id: newId(world),
  sku,
  quantity: 1,
  price: 0,
  paid: 0,
  gift: true,
});

/**
 * Picks the sums alone; the priced lines, promotions and coupon of a `Price` stay out of the
 * stored order.
 */
export function sumsOf({ total, discount, additional, freight, deposit, rest, account }: Price): OrderPrice {
  return { total, discount, additional, freight, deposit, rest, account };
}

function orderLines(world: World, { order, price: { lines }, gifts }: Entry): OrderLine[] {
  // Priced lines are matched by position, so `order.lines` must keep the order it had when priced.
  // `price` is that of one unit, while `paid` is the line's sum less its reduction: 200000 less
  // 30000 stores 170000.
  const bought = order.lines.map(({ sku, quantity }, index) => {
    const { sum = 0, reduction = 0 } = lines[index] ?? {};
    const unit = skuOf(world, sku)?.price ?? 0;
    return { id: newId(world), sku, quantity, price: unit, paid: sum - reduction, gift: false };
  });
  return [...bought, ...gifts.map((sku) => giftLine(world, sku))];
}

/**
 * Changes stock, the customer and the coupon as it goes, so it may run only after `refusePlacing`
 * has passed the whole checkout.
 */
function placeOrder({ world, customer, now }: Checkout, entry: Entry, batch: string): Order {
  const { order, price: priced, coupon } = entry;
  // Online payment starts as "UNPAID" with a deadline; any other method goes straight to
  // "WAIT_SHIP" and has none.
  const online = order.payMethod === "online";
  const placed: Order = {
    id: newId(world),
    batch,
    customer: customer.id,
    way: order.way,
    address: order.home,
    point: placedPoint(order),
    person: order.person,
    payMethod: order.payMethod,
    status: online ? "UNPAID" : "WAIT_SHIP",
    lines: orderLines(world, entry),
    price: sumsOf(priced),
    presale: order.depositOf ? { id: order.depositOf, due: "deposit" } : undefined,
    carrier: order.carrier,
    placedAt: now,
    payByAt: online ? now + timeToPay : undefined,
  };
  const place = placeOf(order.way);
  // Stock is read afresh for each line, so a SKU that occurs twice is deducted twice: 5 pieces
  // with lines of 2 and 1 leave 3, then 2.
  for (const { sku, quantity } of placed.lines) setPieces(world, sku, place, pieces(world, sku, place) - quantity);
  if (order.way.distribution === "EXPRESS") {
    // An express order without a pick-up point, or without a recipient, clears the remembered
    // point instead of keeping the old one.
    customer.lastPoint = order.point && order.person ? { id: order.point, person: order.person } : undefined;
  }
  // From here on `parcelOf` leaves the coupon out of prices, and `couponsGone` can trace it to
  // this order.
  if (coupon) coupon.coupon.usedBy = placed.id;
  return placed;
}

/** What was being confirmed is done with. */
export function dropPlaced(world: World, done: TempOrder[]): void {
  // With `keepsPlaced` on, the temporary orders stay although they have been placed.
  if (!world.outages.keepsPlaced) world.tempOrders = world.tempOrders.filter((order) => !done.includes(order));
}

/** The cart keeps what was not bought from it. */
function clear(world: World, done: TempOrder[], flashCart: boolean): void {
  dropPlaced(world, done);
  if (!flashCart) return;
  // Matches by cart line id, not by SKU, so another cart line with the same goods survives.
  const bought = done.flatMap(({ lines }) => lines.map(({ cartLine }) => cartLine));
  world.cart = world.cart.filter(({ id }) => !bought.includes(id));
}

const sources = { deposit: "DEPOSIT", balance: "REST_PAY" } as const;

export function replyTo(orders: Order[], batch: string, now: number): FormalOrderReply {
  // Orders placed together in `placeOrders` share one `now`, so the first deadline found holds for
  // the batch. Without a deadline, both the interval and the deadline are 0.
  const payByAt = orders.find((order) => order.payByAt)?.payByAt;
  const due = orders.at(-1)?.presale?.due;
  return {
    orderId: orders.map(({ id }) => id),
    parentId: batch,
    payIntervalMills: payByAt ? payByAt - now : 0,
    sourceOfAmount: due ? sources[due] : "FULL_PAY",
    payDeadline: payByAt ?? 0,
  };
}

/**
 * Reads and prices every entry first, then checks, then changes the world, so a refusal leaves
 * stock, cart and coupons alone.
 */
export function placeOrders(world: World, customer: Customer, request: Sent, now: number): Response {
  const infos = request.list("orderInfos");
  const entries = infos.flatMap((info) => {
    const order = tempOrderOf(world, customer, info.text("tempId"));
    // A balance is dropped here and so ends as an unknown order; `placeBalance` handles those.
    if (!order || order.balanceOf) return [];
    // Priced with the coupon that the request names, not with the one stored on the order.
    const priced = price(world, parcelOf(world, customer, order, info.text("couponsId")), now);
    return [readEntry(world, customer, order, priced, info)];
  });
  // One dropped entry refuses the whole request, and so does an empty list.
  if (entries.length === 0 || entries.length < infos.length) return unknownOrder();
  // The agreed sum is converted to kopecks because `newSum` compares it with `account` exactly.
  const checkout: Checkout = { world, customer, entries, agreed: kopecks(request.number("totalAccount")), now };
  const refused = refusePlacing(checkout);
  if (refused) return refused;

  // One id ties the orders of this request together and is returned as `parentId`.
  const batch = newId(world);
  const orders = entries.map((entry) => placeOrder(checkout, entry, batch));
  world.orders.push(...orders);
  const done = entries.map(({ order }) => order);
  clear(world, done, request.flag("flashCart"));
  return answer([replyTo(orders, batch, now)]);
}
