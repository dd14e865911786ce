/** What goes into the cart, and what is kept out of it. */
import type { CartLineStatus } from "../../../widget/records/cart";
import { refuse } from "../call";
import type { Sent } from "../sent";
import { readWay, sameWay } from "../way";
import { type CartLine, type Customer, newId, skuOf, type Way, type World } from "../world";
import { exceededLimit } from "./limits";
import { lineStatus } from "./lineStatus";

/**
 * Counts lines, not pieces, and a cart of exactly 200 lines still passes.
 */
const mostLines = 200;

/**
 * Keyed by every status but success, so a status added to CartLineStatus doesn't compile until it
 * has its text here.
 */
const why: Record<Exclude<CartLineStatus, "CHECK_SUCCESS">, string> = {
  CHECK_PRODUCT_IS_INACTIVE: "Этот товар больше не продается.",
  PRODUCT_IS_DELIST: "Этот товар снят с продажи.",
  PRODUCT_IS_DELIST_AUTOLIST: "Продажа этого товара еще не началась.",
  CHECK_STOREID_IS_NULL: "Выберите магазин.",
  CHECK_PRODUCT_NOT_SUPPORT_PICKUP: "Этот товар нельзя забрать в магазине.",
  SITE_NOT_SUPPORT_PICKUP: "Этот магазин не выдает заказы.",
  SITE_SERVICE_PAUSE: "Этот магазин временно не выдает заказы.",
  CHECK_PRODUCT_STOCK_IS_ZERO: "Такого количества нет в наличии.",
};

interface NewLine {
  sku: string;
  quantity: number;
  way: Way;
  scanned: string;
}

export const readNewLine = (sent: Sent): NewLine => ({
  sku: sent.text("productId"),
  quantity: sent.number("quantity"),
  way: readWay(sent),
  scanned: sent.text("saleEquipment"),
});

export const cartOf = (world: World, customer: Customer): CartLine[] =>
  world.cart.filter((line) => line.customer === customer.id);

/**
 * Compares by identity, so `gone` must hold the very objects of `world.cart`, as cartOf gives
 * them; equal copies would remove nothing. The array is replaced, not changed in place.
 */
export const remove = (world: World, gone: CartLine[]): void => {
  world.cart = world.cart.filter((line) => !gone.includes(line));
};

/** Same goods, same way: one line. */
const lineFor = (lines: CartLine[], { sku, way }: NewLine): CartLine | undefined =>
  lines.find((line) => line.sku === sku && sameWay(line.way, way));

/** The reason stands in the record too, where buying an order again looks for it. */
const refuseLine = (code: string, msg: string) => refuse(code, msg, [{ context: code }]);

export function refuseLimit(world: World, sku: string, quantity: number, others: CartLine[]): Response | undefined {
  // The same goods may lie in the cart under several ways of delivery, and all those lines count
  // towards one limit.
  const same = others.filter((line) => line.sku === sku);
  const limit = exceededLimit(world, [...same, { sku, quantity }]);
  return limit === undefined ? undefined : refuseLine("MATCH_PURCHASE_RULE", `Не более ${limit} шт. в одни руки.`);
}

/** Goods that are not on sale yet may wait in the cart. */
function obstacle(world: World, own: CartLine[], line: NewLine, now: number): Response | undefined {
  const { sku, quantity } = line;
  // Written as a negated comparison so that NaN is refused together with zero and negative
  // numbers.
  if (!skuOf(world, sku) || !(quantity > 0)) return refuseLine("CT_INSERT_FAILURE", "Товар не найден.");
  // A matching line would grow, so its status is asked for the sum: with 2 in the cart and 3 more
  // wanted, 5 are checked.
  const whole = quantity + (lineFor(own, line)?.quantity ?? 0);
  const status = lineStatus(world, { ...line, quantity: whole }, now);
  if (status !== "CHECK_SUCCESS" && status !== "PRODUCT_IS_DELIST_AUTOLIST") return refuseLine(status, why[status]);
  // Takes the added quantity and not `whole`, because `own` already contains the matching line and
  // its pieces would count twice.
  return refuseLimit(world, sku, quantity, own);
}

export function refuseLines(world: World, customer: Customer, lines: NewLine[], now: number): Response | undefined {
  const own = cartOf(world, customer);
  for (const line of lines) {
    const refusal = obstacle(world, own, line, now);
    if (refusal) return refusal;
  }
  // A line that merges into one already held takes no new place: with 199 held and two new ones,
  // of which one matches, 200 is accepted.
  const added = lines.filter((line) => !lineFor(own, line)).length;
  if (own.length + added <= mostLines) return undefined;
  return refuseLine("CART_COUNT_EXCEED_MAXIMUM_LIMIT", "В корзине слишком много товаров.");
}

/**
 * Checks nothing itself; refuseLines does that. cartOf gives the world's own line objects, so
 * raising the quantity here changes the cart. A merged line keeps its old id, place and `scanned`,
 * while a new one goes to the front.
 */
export function put(world: World, customer: Customer, line: NewLine): void {
  const same = lineFor(cartOf(world, customer), line);
  if (same) same.quantity += line.quantity;
  else world.cart.unshift({ ...line, id: newId(world), customer: customer.id });
}
