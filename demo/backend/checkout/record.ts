/** A temporary order as the confirmation screens read it. */
import type {
  TempOrderAddress,
  TempOrderLine,
  TempOrderPrice,
  TempOrder as TempOrderRecord,
  TempSubOrder,
} from "../../../widget/records/checkout";
import { day } from "../../durations";
import { fullName } from "../customers/addresses";
import { couponRecord, couponStatus, couponsOf } from "../customers/coupons";
import { productSummary, skuRow } from "../goods/records";
import { freight, type Price, price } from "../price";
import { activities, giftOffers } from "../promotions";
import { wayRecord } from "../way";
import {
  type Address,
  type Customer,
  type OrderedLine,
  type OrderPrice,
  productOf,
  roubles,
  skuOf,
  storeOf,
  type TempOrder,
  type World,
} from "../world";
import { parcelOf } from "./parcel";
import { pointPart } from "./toPoint";

/**
 * The sums are kept in kopecks inside and leave in roubles. Two names change on the way:
 * `additional` becomes `additionalDiscount` and `rest` becomes `restAccount`.
 */
export const priceRecord = (sums: OrderPrice): TempOrderPrice => ({
  total: roubles(sums.total),
  discount: roubles(sums.discount),
  additionalDiscount: roubles(sums.additional),
  freight: roubles(sums.freight),
  account: roubles(sums.account),
  deposit: roubles(sums.deposit),
  restAccount: roubles(sums.rest),
});

/** Without postcode and city id, which only the address book is sure to tell. */
export const homeRecord = (address: Address): TempOrderAddress => ({
  address: address.flat,
  detailAddress: address.line ?? "",
  provinceName: address.province.name,
  cityName: address.city.name,
  districtName: address.district.name,
  streetName: address.street.name,
  buildingName: address.building.name,
  name: fullName(address),
  lastName: address.lastName,
  firstName: address.firstName,
  middleName: address.middleName,
  userPhone: address.phone,
  fixPhone: address.landline.number && `${address.landline.area}-${address.landline.number}`,
  nationalCode: "+7",
  state: address.province.id,
  city: address.city.id,
  district: address.district.id,
  code: address.id,
  latitude: address.latitude,
  longitude: address.longitude,
});

/**
 * Fills the address fields from the store and the name and phone from the person who collects. An
 * unknown store or a missing person gives empty strings, so the screen still gets the full set of
 * fields.
 */
export function storeRecord(world: World, { way, person }: Pick<TempOrder, "way" | "person">): TempOrderAddress {
  const store = storeOf(world, way.store);
  // The region is read by position: province, city, district. Places that are missing become "".
  const [state = "", city = "", district = ""] = store?.region ?? [];
  return {
    storeName: store?.name ?? "",
    notice: store?.notice ?? "",
    state,
    city,
    district,
    address: store?.address ?? "",
    businessTime: store?.hours ?? "",
    storePhone: store?.phone ?? "",
    name: person ? fullName(person) : "",
    userPhone: person?.phone ?? "",
    fixPhone: "",
  };
}

/**
 * Serves lines that carry no `priceSeen`, since nothing here reads it. `priced` must come from the
 * same lines in the same order.
 */
export const lineRecords = (
  world: World,
  lines: Omit<OrderedLine, "priceSeen">[],
  priced: Price,
  now: number,
): TempOrderLine[] =>
  lines.flatMap(({ sku: id, quantity, bundle }, index) => {
    const sku = skuOf(world, id);
    const product = sku && productOf(world, sku.product);
    // A line whose SKU or product can't be found is left out of the record.
    if (!product) return [];
    // `sum` is before the line's reduction. 100000 with a reduction of 15000 shows 850 roubles as
    // the price and 150 as the discount.
    const { sum = 0, reduction = 0 } = priced.lines[index] ?? {};
    // Stays falsy for a line without a bundle or with one that no longer exists, and then the
    // field is omitted from the record altogether.
    const bundledName = bundle && world.bundles.find((one) => one.id === bundle.id)?.name;
    return [
      {
        productId: sku.id,
        productCode: product.code,
        quantity,
        ...(bundledName && { bundledName }),
        productPromotionPrice: roubles(sum - reduction),
        productTotaldiscount: roubles(reduction),
        summaryInfo: productSummary(world, product, now),
        productDetailInfo: skuRow(sku, product),
      },
    ];
  });

/** A store has the goods from tomorrow on for a week; a transfer takes four days more. */
function planOf({ way, carrier }: TempOrder, now: number): [from: number, to: number] {
  // Any way but pick-up takes its dates from the chosen carrier; both are 0 until there is one.
  if (way.distribution !== "PICKUP") return [carrier?.planFromAt ?? 0, carrier?.planToAt ?? 0];
  const more = way.transfer ? 4 : 0;
  // Without a transfer the span runs from day 1 to day 8 after `now`, with one from day 5 to day
  // 12.
  return [now + (1 + more) * day, now + (8 + more) * day];
}

/**
 * Describes where the goods go, when and to whom, for the one sub-order that a temporary order
 * has.
 */
function subOrder(world: World, customer: Customer, order: TempOrder, priced: Price, now: number): TempSubOrder {
  const pickup = order.way.distribution === "PICKUP";
  const { home } = order;
  // In a store the separately named person collects; otherwise the recipient is the one in the
  // home address.
  const person = pickup ? order.person : home;
  const [planMinDeliveryDate, planMaxDeliveryDate] = planOf(order, now);
  // Delivery cost is 0 until a carrier is chosen. The fields from `pointPart` are spread last, so
  // they replace any of the same name set before them.
  return {
    orderNum: "",
    shipType: pickup ? "" : "SHIP_TO_HOME",
    address: pickup ? storeRecord(world, order) : home ? homeRecord(home) : {},
    addressId: home?.id ?? "",
    originAddress: { addressId: "" },
    userName: person ? fullName(person) : "",
    userPhone: person?.phone ?? "",
    nationalCode: "+7",
    planExpressCompany: order.carrier?.company ?? "",
    planMinDeliveryDate,
    planMaxDeliveryDate,
    zipCode: order.carrier?.zip ?? "",
    dpdId: order.carrier?.cityId ?? "",
    deliveryCost: order.carrier ? roubles(freight(world, parcelOf(world, customer, order))) : 0,
    presaleActivityId: order.depositOf ?? "",
    noStockPickup: wayRecord(order.way).noStockPickup,
    siteId: order.way.store,
    price: priceRecord(priced),
    products: lineRecords(world, order.lines, priced, now),
    ...pointPart(order, home),
  };
}

/** All of the record but its `orders`. */
export function pricedRecord(
  world: World,
  customer: Customer,
  order: TempOrder,
  { price: priced, couponId }: { price: Price; couponId: string },
  now: number,
): Omit<TempOrderRecord, "orders"> {
  // A coupon is reported only if the price really took it into account. If "A" was asked for but
  // `priced.coupon` is empty, the record says "", so the screen doesn't show a coupon that lowers
  // nothing.
  const applied = priced.coupon ? couponId : "";
  const { distribution, distributionId } = wayRecord(order.way);
  // The offered coupons are limited to "STATUS_01", the status that `couponsGone` demands on
  // placing. Other coupons of the customer are filtered out before they become records.
  return {
    tempId: order.id,
    userId: customer.id,
    distribution,
    distributionId,
    couponId: applied,
    coupons: couponsOf(world, customer)
      .filter((owned) => couponStatus(owned, now) === "STATUS_01")
      .map((owned) => couponRecord(owned, now)),
    optimumCoupon: { couponId: applied, name: priced.coupon?.name ?? "" },
    payMethod: order.payMethod,
    saleChannel: "APP",
    price: priceRecord(priced),
    activities: activities(world, priced.promotions),
    giftActivities: giftOffers(world, priced.promotions),
  };
}

export function tempOrderRecord(
  world: World,
  customer: Customer,
  order: TempOrder,
  couponId: string,
  now: number,
): TempOrderRecord {
  // Priced once, with the coupon passed in and not necessarily the stored one. Both parts of the
  // record get this same price, so totals, promotions and line sums agree.
  const priced = price(world, parcelOf(world, customer, order, couponId), now);
  return {
    ...pricedRecord(world, customer, order, { price: priced, couponId }, now),
    orders: [subOrder(world, customer, order, priced, now)],
  };
}
