/** From a purchase to a placed order. */
import { answer, forCustomer, type Handlers, refuse } from "../call";
import { fee } from "../price";
import type { Sent } from "../sent";
import { type Customer, productOfSku, roubles, skuOf, type TempOrder, type World } from "../world";
import { placeBalance } from "./balance/place";
import { balanceRecord } from "./balance/record";
import { sameDaySettings } from "./balance/sameDay";
import { startBalance } from "./balance/start";
import { carrierOptions } from "./carriers";
import { changeDelivery, changeTarget, readPayMethod } from "./changes";
import { tempOrderOf } from "./parcel";
import { placeOrders, unknownOrder } from "./place";
import { tempOrderRecord } from "./record";
import { startOrders } from "./start";

/**
 * Keeps a stored order beside the request item that named it, so handlers can read the stored
 * state and the asked change together.
 */
interface Named {
  order: TempOrder;
  item: Sent;
}

/** The orders that a list names, or nothing when one of them is unknown. */
function namedOrders(world: World, customer: Customer, body: Sent): Named[] | undefined {
  const items = body.items();
  // An unknown id yields an empty array and so drops out, which leaves `named` shorter than
  // `items`.
  const named = items.flatMap((item) => {
    const order = tempOrderOf(world, customer, item.text("tempId"));
    return order ? [{ order, item }] : [];
  });
  // Comparing lengths makes the lookup all or nothing: three items with one unknown id give 2
  // against 3, hence undefined. An empty list is turned down too, so callers can count on at least
  // one order.
  return named.length > 0 && named.length === items.length ? named : undefined;
}

/** What the customer reads now is what an order is held to later. */
function rememberPrices(world: World, { lines }: TempOrder): void {
  // Writes into the stored order, where `newPrices` reads the value when the order is placed. A
  // SKU that can't be found is remembered as 0.
  for (const line of lines) line.priceSeen = skuOf(world, line.sku)?.price ?? 0;
}

function templatesOf(world: World, asked: Sent): string[] {
  // Just the first order number counts. If it matches a stored temporary order, the freight
  // templates come from that order's lines; otherwise the products sent with the request supply
  // them.
  const [id] = asked.list("orderNum");
  const order = world.tempOrders.find((one) => one.id === id?.asText());
  if (!order) return asked.list("products").map((product) => product.text("freightTemplateId"));
  return order.lines.map(({ sku }) => productOfSku(world, sku)?.template ?? "");
}

const start = forCustomer(({ world, now, customer, body }) => {
  const tempIds = startOrders(world, customer, body.get("map"), now);
  // `startOrders` yields either a finished refusal, passed on untouched, or the ids of the new
  // temporary orders.
  return tempIds instanceof Response ? tempIds : answer([{ tempIds }]);
});

export const checkoutHandlers: Handlers = {
  balance: start,
  createTempOrdersFromDeposit: start,
  createTempOrdersRestPayment: startBalance,

  tempOrders: forCustomer(({ world, now, customer, body }) => {
    const named = namedOrders(world, customer, body);
    if (!named) return unknownOrder();
    // Runs before any record is built, so the prices shown and the prices remembered belong to the
    // same request.
    for (const { order } of named) rememberPrices(world, order);
    // A `couponId` that is present wins even when empty, which lets the customer view the order
    // without its stored coupon. This is a preview: `order.coupon` stays as it was until
    // `updateTempCouponInfo` sets it.
    const coupons = named.map(({ order, item }) => (item.has("couponId") ? item.text("couponId") : order.coupon));
    return answer(
      named.map(({ order }, at) => {
        const coupon = coupons[at] ?? "";
        // With coupons ["A", "A"] on two balance orders, `indexOf` gives 0 for both, so the first
        // record gets "A" and the second "".
        if (!order.balanceOf) return tempOrderRecord(world, customer, order, coupon, now);
        // A balance names its one coupon for all its orders: it counts once.
        return balanceRecord(world, customer, order, coupons.indexOf(coupon) === at ? coupon : "", now);
      }),
    );
  }),

  updateTempCouponInfo: forCustomer(({ world, customer, body }) => {
    const named = namedOrders(world, customer, body);
    if (!named) return unknownOrder();
    // Whether the coupon still holds is judged by `couponsGone`, on placing.
    for (const { order, item } of named) order.coupon = item.text("couponId");
    return answer([]);
  }),

  updateTempOtherInfo: forCustomer(({ world, customer, body }) => {
    const named = namedOrders(world, customer, body);
    if (!named) return unknownOrder();
    for (const { order, item } of named) {
      const refused = changeDelivery(world, order, item);
      // The first refusal ends the loop, so orders further down the list stay untouched.
      if (refused) return refused;
    }
    return answer([]);
  }),

  editAddress: forCustomer(({ world, now, customer, body }) => {
    const order = tempOrderOf(world, customer, body.text("tempId"));
    return order ? changeTarget(world, customer, order, body, now) : unknownOrder();
  }),

  expressCompanyAndFees: ({ world, body }) => {
    const [asked] = body.list("orders");
    if (!asked) return refuse("OD_EMPTY_FIELD", "Выберите адрес доставки.");
    const templates = templatesOf(world, asked);
    const options = carrierOptions(world, { town: asked.text("city"), payMethod: readPayMethod(asked), templates });
    return answer([{ expressCompanyInfo: options }]);
  },

  expressFee: ({ world, body }) => {
    const [asked] = body.list("orders");
    const templates = asked?.list("products").map((product) => product.text("freightTemplateId")) ?? [];
    // Priced as paid online whatever the request says; a missing order counts as no town and no
    // templates.
    const freight = fee(world, { region: asked?.text("city") ?? "", payMethod: "online", templates });
    return answer([{ freightAmount: roubles(freight) }]);
  },

  toFormalOrder: forCustomer(({ world, now, customer, body }) => placeOrders(world, customer, body, now)),
  toFormalOrderForStage2: placeBalance,

  speedFastDelvTime: () => answer([sameDaySettings]),

  /** The delivery service's own id of a city, by its key in the address register. */
  deliveryId: ({ world, body }) => {
    // Simulated outage: the caller gets a bare 503 with no body.
    if (world.outages.suggestions) return new Response(null, { status: 503 });
    // A town without a delivery id is answered like an unknown one, with an empty `suggestions`
    // list.
    const town = world.towns.find(({ kladr }) => kladr === body.text("query"));
    return Response.json({
      suggestions: town?.delivery ? [{ data: { kladr_id: town.kladr, dpd_id: town.delivery } }] : [],
    });
  },
};
