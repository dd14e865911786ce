/** Makes temporary orders of what the customer buys: one for each way of delivery, or none at all. */

import { refuse } from "../call";
import { exceededLimit, orderLimit } from "../cart/limits";
import { addressOf, bookOf } from "../customers/addresses";
import { isOnSale, isOpen, isPresale, isValid } from "../onSale";
import { pointOf } from "../places/pickPoints";
import { goodsPrice } from "../price";
import { hasGiftsLeft } from "../promotions";
import type { Sent } from "../sent";
import { pieces, warehouse } from "../stock";
import { readWay, sameWay } from "../way";
import {
  type Customer,
  kopecks,
  newId,
  type OrderedLine,
  productOfSku,
  skuOf,
  type TempOrder,
  type Way,
  type World,
} from "../world";
import { depositSale } from "./deposit";
import { isShort } from "./shortage";
import { sentToPoint } from "./toPoint";

/**
 * `way` sits on a line only while the purchase is sorted and checked; `tempOrder` takes it off
 * again, as an order holds its way once for all its lines.
 */
interface Line extends OrderedLine {
  way: Way;
}

/**
 * A group is made together with its first line, so it is never empty, and its lines keep the order
 * in which they were sent.
 */
interface Group {
  way: Way;
  lines: Line[];
}

/**
 * An empty `cartId` becomes undefined, and `refusal` tells by this whether the goods came from the
 * cart. The price goes through `kopecks` because it is later compared with stored prices by exact
 * equality.
 */
const readLine = (sent: Sent): Line => ({
  sku: sent.text("productId"),
  quantity: sent.number("quantity"),
  priceSeen: kopecks(sent.number("price")),
  cartLine: sent.text("cartId") || undefined,
  way: readWay(sent),
});

/**
 * Ways are compared by `sameWay`, not by reference, as each line has read its own. Groups stand in
 * the order of their first lines: courier A, pick-up B, courier C give [A, C] and [B].
 */
function groupByWay(lines: Line[]): Group[] {
  const groups: Group[] = [];
  for (const line of lines) {
    const group = groups.find(({ way }) => sameWay(way, line.way));
    if (group) group.lines.push(line);
    else groups.push({ way: line.way, lines: [line] });
  }
  return groups;
}

/** Goods that can't be had at all, whatever their number; those of a pre-sale can be had `byDeposit` alone. */
export function refuseGoods(
  world: World,
  lines: { sku: string }[],
  now: number,
  byDeposit = false,
): Response | undefined {
  // An sku without a product drops out here, so a shorter list betrays it: three lines with one
  // unknown sku leave two products. A product asked for twice stays in twice and doesn't upset the
  // count.
  const products = lines.flatMap(({ sku }) => productOfSku(world, sku) ?? []);
  if (products.length < lines.length || !products.every(isValid)) {
    return refuse("OD_PD_INACTIVE", "Некоторых товаров больше нет в продаже.");
  }
  const sold = products.every((product) => isOnSale(product) && isOpen(product, now));
  // A deposit lifts the bar on pre-sale goods alone; goods that fail `isOnSale` or `isOpen` are
  // refused with it too.
  if (sold && (byDeposit || !products.some((product) => isPresale(world, product, now)))) return undefined;
  return refuse("OD_PD_DELIST", "Некоторые товары сейчас не продаются.");
}

/**
 * The first check that fails gives the answer, so their order decides which message a customer
 * sees. Undefined means that the purchase may go on.
 */
function refusal(world: World, groups: Group[], gifts: Sent[], now: number): Response | undefined {
  const lines = groups.flatMap((group) => group.lines);
  if (world.outages.stock) return refuse("STOCK_FEIGN_ERROR", "Склад не отвечает. Попробуйте еще раз.");
  // Written as a negation so that NaN is refused as well; `quantity <= 0` would let it through.
  if (lines.length === 0 || lines.some(({ quantity }) => !(quantity > 0))) {
    return refuse("OD_QUANTITY_LESS", "Выберите товары и их количество.");
  }
  // Looked up before the goods are checked, for it decides both whether pre-sale goods pass and
  // which second price is accepted.
  const presale = depositSale(world, lines, now);
  const gone = refuseGoods(world, lines, now, presale !== undefined);
  if (gone) return gone;
  // The deposit form names the deposit as the price.
  if (
    lines.some(({ sku, priceSeen }) => ![skuOf(world, sku)?.price, presale?.prices[sku]?.deposit].includes(priceSeen))
  ) {
    return refuse("OD_PD_PRICE_CHANGE", "Стоимость товаров изменилась.");
  }
  // Lines of all groups go in together: with 3 pieces on a shelf, lines of 2 and 2 add up to 4 and
  // are refused, though each alone would fit.
  if (isShort(world, lines)) return refuse("OD_INVENTORY_EMPTY", "Товаров в наличии меньше, чем вы выбрали.");

  const prices = groups.map((group) => goodsPrice(world, group, now));
  // Discounts are worked out by group, but the limit holds for the sum of all groups. A total of
  // 1000 with a discount of 100 and 50 additional adds 850; a sum equal to the limit still passes.
  const sum = prices.reduce((all, { total, discount, additional }) => all + total - discount - additional, 0);
  if (sum > orderLimit) return refuse("OD_LIMIT_AMOUNT", "Заказ превышает сумму лимита.");
  if (exceededLimit(world, lines)) return refuse("MATCH_PURCHASE_RULE", "Некоторых товаров можно купить меньше.");

  const chosenGone = gifts.some((gift) => pieces(world, gift.text("productId"), warehouse) < gift.number("quantity"));
  // Without the cart nobody chose a gift; the one that goes with the goods has to be there.
  const fromCart = lines.some(({ cartLine }) => cartLine);
  // A single line with a `cartLine` makes the whole purchase count as one from the cart, and then
  // this result is ignored.
  const giftGone = prices.some(({ promotions }) => promotions.some((promotion) => !hasGiftsLeft(world, promotion)));
  if (chosenGone || (!fromCart && giftGone)) {
    return refuse("OD_DROOL_GIFT_ACTIVITY_CHANGE", "Подарок к этим товарам закончился.");
  }
  return undefined;
}

/** The bundle that a line belongs to, if its group has whole bundles of it. */
function bundleOf(world: World, lines: Line[], sku: string): OrderedLine["bundle"] {
  const productCode = skuOf(world, sku)?.product ?? "";
  const bundle = world.bundles.find(({ products }) => products.includes(productCode));
  if (!bundle) return undefined;
  const bundled = lines.filter((line) => bundle.products.includes(skuOf(world, line.sku)?.product ?? ""));
  const count = bundled.reduce((sum, { quantity }) => sum + quantity, 0);
  // Pieces of all the bundle's products in the group count together: for a bundle of 3, two of one
  // and one of another make a whole. With 4 pieces the remainder is 1, and none of these lines
  // gets the bundle.
  return count % bundle.number === 0 ? { id: bundle.id, number: bundle.number } : undefined;
}

function tempOrder(world: World, customer: Customer, { way, lines }: Group, address: string, now: number): TempOrder {
  const { lastPoint } = customer;
  // False or undefined unless the way is EXPRESS and the customer's last point is known; spread
  // into the order below, either adds nothing.
  const point = way.distribution === "EXPRESS" && pointOf(lastPoint?.id);
  // An address id that isn't in this customer's book falls back to the default address; with an
  // empty book there is no home at all.
  const home = addressOf(world, customer, address) ?? bookOf(world, customer).find(({ isDefault }) => isDefault);
  // The home is cloned because `editAddressInfo` changes addresses in place, and a later edit must
  // not reach this order. The point's part is spread last so that its person replaces the one kept
  // for the store.
  return {
    id: newId(world),
    customer: customer.id,
    way,
    lines: lines.map(({ way: _, ...line }) => ({ ...line, bundle: bundleOf(world, lines, line.sku) })),
    home: way.distribution === "PICKUP" ? undefined : structuredClone(home),
    person: customer.persons[way.store],
    payMethod: "online",
    coupon: "",
    depositOf: depositSale(world, lines, now)?.id,
    ...(point && lastPoint && sentToPoint(point, lastPoint.person, now)),
  };
}

export function startOrders(world: World, customer: Customer, request: Sent, now: number): Response | string[] {
  const products = request.list("products");
  const groups = groupByWay(products.map(readLine));
  // All groups are judged before the first order is made, so a refusal leaves no part of the
  // purchase in `tempOrders`.
  const refused = refusal(world, groups, request.list("gifts"), now);
  if (refused) return refused;
  // The address is read from the first product and serves every group.
  const orders = groups.map((group) => tempOrder(world, customer, group, products[0]?.text("addressId") ?? "", now));
  world.tempOrders.push(...orders);
  return orders.map(({ id }) => id);
}
