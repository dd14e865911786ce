/** A temporary order as the price list sees it. */
import { couponOf } from "../customers/coupons";
import { pointOf } from "../places/pickPoints";
import type { Parcel } from "../price";
import { type Customer, productOfSku, type TempOrder, type World } from "../world";
import { awaitsBalance, presaleOrders } from "./balance/price";

/** A balance lasts only while all its orders wait for it. */
export function tempOrderOf(world: World, customer: Customer, id: string): TempOrder | undefined {
  const found = world.tempOrders.find((order) => order.id === id && order.customer === customer.id);
  return found && presaleOrders(world, found).every(awaitsBalance) ? found : undefined;
}

/** Town that the order goes to, "" while nobody knows. */
export const regionOf = ({ point, home }: TempOrder): string =>
  pointOf(point)?.town || home?.city.id || home?.province.id || "";

export function parcelOf(world: World, customer: Customer, order: TempOrder, couponId = order.coupon): Parcel {
  const owned = couponOf(world, customer, couponId);
  return {
    way: order.way,
    lines: order.lines,
    depositOf: order.depositOf,
    region: regionOf(order),
    payMethod: order.payMethod,
    carrier: order.point ? "point" : order.carrier?.company,
    coupon: owned?.coupon.usedBy ? undefined : owned?.kind,
  };
}

export const isPrepaidOnly = (world: World, { lines, depositOf }: TempOrder): boolean =>
  depositOf !== undefined || lines.some(({ sku }) => productOfSku(world, sku)?.cash === false);
