/** Placing a balance makes the pre-sale orders themselves payable: all of them, or none. */
import { giftAddressOf } from "../../../../widget/shop/checkout/balance/giftAddress";
import { answer, forCustomer, refuse } from "../../call";
import { timeToPay } from "../../orders/life";
import { addressRecord } from "../../orders/record";
import type { Sent } from "../../sent";
import { pieces, setPieces, warehouse } from "../../stock";
import { kopecks, newId, type Order, type World } from "../../world";
import { tempOrderOf } from "../parcel";
import { dropPlaced, giftLine, readEntry, replyTo, sumsOf, unknownOrder } from "../place";
import { type Entry, refuseBalance } from "../refusals";
import { type Balance, type BalancePart, balancePrice, presaleOrders } from "./price";

/**
 * Keeps the balance with its parts beside the common fields, since placing writes to each pre-sale
 * order separately.
 */
type BalanceEntry = Entry & { price: Balance };

/** The order that goes where the gifts are to go. */
function giftBearer(world: World, { price }: BalanceEntry, giftAddress: Sent | undefined): BalancePart | undefined {
  // Name, address and zip code must all match to the letter; a part that the order lacks counts as
  // empty. Without a gift address nothing matches.
  return price.parts.find(({ order }) => {
    const held = giftAddressOf(addressRecord(world, order));
    return (["name", "address", "zipcode"] as const).every((part) => (held[part] ?? "") === giftAddress?.text(part));
  });
}

function makePayable(world: World, entry: BalanceEntry, bearer: BalancePart | undefined, due: Partial<Order>): Order[] {
  // These are the world's own orders, while those in the parts may be redirected copies. Results
  // must therefore be written to the ones found here.
  const orders = presaleOrders(world, entry.order);
  for (const part of entry.price.parts) {
    const { order, price } = part;
    // Works out what each line cost after its share of the coupon: 1 piece at 2999 with a
    // reduction of 300 is paid with 2699. The reductions stand in the order of the lines.
    const bought = order.lines.map((line, at) => ({
      ...line,
      paid: line.price * line.quantity - (price.lines[at]?.reduction ?? 0),
    }));
    const gifts = part === bearer ? entry.gifts.map((sku) => giftLine(world, sku)) : [];
    const held = orders.find(({ id }) => id === order.id);
    // `due` comes after `order`, or the old status would overwrite UNPAID.
    if (held) Object.assign(held, order, due, { price: sumsOf(price), lines: [...bought, ...gifts] });
  }
  for (const sku of entry.gifts) setPieces(world, sku, warehouse, pieces(world, sku, warehouse) - 1);
  // The coupon may be spread over several orders, but it is marked with the first one's id.
  if (entry.coupon) entry.coupon.coupon.usedBy = orders[0]?.id;
  return orders;
}

export const placeBalance = forCustomer(({ world, now, customer, body }) => {
  const infos = body.list("orderInfos");
  const entries = infos.flatMap((info): BalanceEntry[] => {
    const order = tempOrderOf(world, customer, info.text("tempId"));
    if (!order?.balanceOf) return [];
    const price = balancePrice(world, customer, order, info.text("couponsId"), now);
    return [{ ...readEntry(world, customer, order, price, info), price }];
  });
  // An id that is unknown or belongs to no balance drops out above, so a shorter list means that
  // one was wrong, and then none is placed.
  if (entries.length === 0 || entries.length < infos.length) return unknownOrder();
  const refused = refuseBalance({ world, customer, entries, agreed: kopecks(body.number("totalAccount")), now });
  if (refused) return refused;
  // Bearers are found for all entries before the first write, so that a missing gift address can
  // still refuse the whole request.
  const bearers = entries.map((entry) => giftBearer(world, entry, infos[0]?.get("giftAddress")));
  if (entries.some(({ gifts }, at) => gifts.length > 0 && !bearers[at])) {
    return refuse("OD_EMPTY_FIELD", "Выберите адрес доставки подарка.");
  }

  // One object for all the orders: they share a batch and a deadline, across temporary orders too.
  const due = { status: "UNPAID", batch: newId(world), payByAt: now + timeToPay } as const;
  const orders = entries.flatMap((entry, at) => makePayable(world, entry, bearers[at], due));
  dropPlaced(
    world,
    entries.map(({ order }) => order),
  );
  return answer([replyTo(orders, due.batch, now)]);
});
