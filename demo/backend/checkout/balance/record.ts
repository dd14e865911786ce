/** The temporary order of a balance as its screens read it: one of `orders` for each pre-sale order. */
import type { TempOrder as TempOrderRecord, TempSubOrder } from "../../../../widget/records/checkout";
import { fullName } from "../../customers/addresses";
import { addressRecord } from "../../orders/record";
import type { Price } from "../../price";
import { wayRecord } from "../../way";
import { type Customer, roubles, type TempOrder, type Way, type World } from "../../world";
import { lineRecords, pricedRecord, priceRecord } from "../record";
import { type BalancePart, balancePrice } from "./price";

/** On the wire the `account` of a courier order still holds the deposit; that of any other way does not. */
const asTold = (price: Price, { distribution }: Way): Price =>
  distribution === "EXPRESS" ? { ...price, account: price.account + price.deposit } : price;

/**
 * Describes one pre-sale order inside the balance. It reads the redirected order of the part, so
 * an address chosen during confirmation already shows, although the placed order hasn't changed.
 */
function subOrder(world: World, { order, price }: BalancePart, now: number): TempSubOrder {
  const { way, address, point, carrier } = order;
  // Without a named person the one in the address receives the goods; with neither, name and phone
  // stay empty.
  const person = order.person ?? address;
  // Missing when the order has no known pre-sale, and `presaleActivityCommon` is then undefined
  // too.
  const promise = world.presales.find(({ id }) => id === order.presale?.id)?.promise;
  return {
    orderNum: order.id,
    shipType: way.distribution === "PICKUP" ? "" : point ? "SHIP_TO_POINT" : "SHIP_TO_HOME",
    address: addressRecord(world, order),
    addressId: point?.id ?? address?.id ?? "",
    originAddress: { addressId: "" },
    userName: person ? fullName(person) : "",
    userPhone: person?.phone ?? "",
    nationalCode: "+7",
    planExpressCompany: carrier?.company ?? "",
    planMinDeliveryDate: 0,
    planMaxDeliveryDate: 0,
    deliveryCost: roubles(price.freight),
    presaleActivityId: order.presale?.id ?? "",
    presaleActivityCommon: promise && {
      timeType: promise.timeType,
      beginDeliveryTime: promise.deliveryAt ?? 0,
      afterPayDay: promise.days,
    },
    noStockPickup: wayRecord(way).noStockPickup,
    siteId: way.store,
    price: priceRecord(asTold(price, way)),
    products: lineRecords(world, order.lines, price, now),
  };
}

/**
 * Prices the balance once and uses that for both the whole and its parts. Both go through asTold:
 * with 5298 to pay and 400 of deposits a courier balance is told as 5698, and its parts add up to
 * the same. `orders` stands after the spread so that it replaces any list from there.
 */
export function balanceRecord(
  world: World,
  customer: Customer,
  temp: TempOrder,
  couponId: string,
  now: number,
): TempOrderRecord {
  const balance = balancePrice(world, customer, temp, couponId, now);
  return {
    ...pricedRecord(world, customer, temp, { price: asTold(balance, temp.way), couponId }, now),
    orders: balance.parts.map((part) => subOrder(world, part, now)),
  };
}
