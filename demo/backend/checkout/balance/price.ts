/** What is left to pay of pre-sale orders whose deposit has come in. */
import { couponOf } from "../../customers/coupons";
import { fits, freight, goodsPrice, type Price, spread, sumOf } from "../../price";
import type { Customer, Order, OrderPrice, TempOrder, World } from "../../world";

export interface BalancePart {
  /** The pre-sale order, with the address or person that the customer has named since. */
  order: Order;
  /** Its `account` is what is to pay now. */
  price: Price;
}

export interface Balance extends Price {
  parts: BalancePart[];
}

export const awaitsBalance = ({ status }: Order): boolean => status === "WAIT_REST_PAY";

/**
 * An order whose pre-sale isn't found gets 0, which means that its balance is open already.
 */
export const balanceFromAt = (world: World, order: Order): number =>
  world.presales.find(({ id }) => id === order.presale?.id)?.balanceFromAt ?? 0;

/**
 * An id without an order is skipped silently, so the result can be shorter than `balanceOf`.
 */
export const presaleOrders = (world: World, { balanceOf = [] }: TempOrder): Order[] =>
  balanceOf.flatMap((id) => world.orders.find((order) => order.id === id) ?? []);

/**
 * Works on copies, so looking at a price never changes a placed order. A new home address also
 * clears the pickup point and the person; without one the order goes where it went before.
 */
function redirected(order: Order, { home, person }: TempOrder): Order {
  if (order.way.distribution === "PICKUP") return { ...order, person };
  return home ? { ...order, address: home, point: undefined, person: undefined } : order;
}

function feeOf(world: World, { way, lines, address, point, carrier }: Order): number {
  // Uses `||` so that an empty city id falls through to the province as well.
  const region = address?.city.id || address?.province.id || "";
  // A pickup point has a fare of its own, whichever company was chosen.
  return freight(world, { way, lines, region, payMethod: "online", carrier: point ? "point" : carrier?.company });
}

/** Of the promotions only gifts and free delivery count; the coupon is spread over the orders. */
export function balancePrice(
  world: World,
  customer: Customer,
  temp: TempOrder,
  couponId: string,
  now: number,
): Balance {
  const orders = presaleOrders(world, temp).map((order) => redirected(order, temp));
  const promotions = goodsPrice(world, temp, now).promotions.filter(({ kind }) => ["gift", "delivery"].includes(kind));
  const rests = orders.map(({ price }) => price.rest);

  const owned = couponOf(world, customer, couponId);
  // The coupon's conditions are tried on the full price with the deposits, not on what is left to
  // pay.
  const total = sumOf(orders.map(({ price }) => price.total));
  const coupon = owned && !owned.coupon.usedBy && fits(owned.kind, temp.way, total, now) ? owned.kind : undefined;
  // The coupon can't exceed the rests, so it never eats into deposits or fees. With rests of 5598
  // in all, a coupon of 300 leaves 5298 before delivery.
  const discounts = spread(coupon?.kind === "amount" ? Math.min(coupon.value, sumOf(rests)) : 0, rests);
  const free = coupon?.kind === "delivery" || promotions.some(({ kind }) => kind === "delivery");

  const parts = orders.map((order, at) => {
    const discount = discounts[at] ?? 0;
    const fee = free ? 0 : feeOf(world, order);
    const sums = order.lines.map(({ price, quantity }) => price * quantity);
    // The order's share is spread once more over its lines, by their full sums, because each line
    // later records what was paid for it.
    const lines = spread(discount, sums).map((reduction, line) => ({ sum: sums[line] ?? 0, reduction }));
    // The deposit is not in `rest`, so it isn't taken off again: 2899 + 300 for delivery - 300 of
    // coupon = 2899.
    const account = order.price.rest + fee - discount;
    return { order, price: { ...order.price, lines, promotions, discount, freight: fee, account } };
  });
  // Totals are added up from the parts, so the whole can't differ from the orders that get placed.
  const all = (of: keyof OrderPrice) => sumOf(parts.map(({ price }) => price[of]));
  return {
    parts,
    lines: parts.flatMap(({ price }) => price.lines),
    promotions,
    coupon,
    total,
    discount: all("discount"),
    additional: 0,
    freight: all("freight"),
    deposit: all("deposit"),
    rest: all("rest"),
    account: all("account"),
  };
}
