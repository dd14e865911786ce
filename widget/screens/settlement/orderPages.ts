/** Each order's own page: what it is opened with, and what it tells of the customer's choices there. */
import { app } from "../../script/app";
import { withPerson } from "../../shop/checkout/person/person";
import { placing } from "../../shop/checkout/placing/placeOrder";
import { type Card, couponsBeside } from "./cards";
import {
  addressBook,
  decline,
  gifts,
  invoice,
  loadAddresses,
  orders,
  params,
  readOrders,
  refreshOrders,
  setCarrier,
  stored,
} from "./checkoutState";

/** The courier's page doesn't say which order it speaks of: it is the one opened last. */
let courierOrder: string | undefined;
/** The card whose page lies over this one. */
let away: Card | undefined;
/** The coupon that this page has sent off last. */
let sentCoupon: string | undefined;

export function openOrder(card: Card): void {
  const { order, part, inStore, number } = card;
  const { tempId } = order;
  const { notice, nationalCode } = part.address;
  const common = {
    orderData: order,
    usedCoupons: couponsBeside(tempId, orders.peek()),
    tempOrderParam: stored.queryOf(tempId),
    source: params.source,
  };
  away = card;
  if (inStore) {
    app.open("order_details_zt_win", { ...common, notice, nationalCode, expressStatus: "PICKUP", sort: number });
    return;
  }
  courierOrder = tempId;
  app.open("order_details_ems_win", {
    ...common,
    nationalCode: nationalCode ?? "",
    invoice: invoice.peek(),
    isPressExpInfo: false,
    selectedGifts: [...gifts.peek()],
    queryStock: (params.queryStock ?? []).filter(({ distribution }) => distribution === "EXPRESS"),
    addressBook: addressBook.peek(),
  });
}

/** Placed orders can't be read any more; until an order's page was opened, events are those of other pages. */
const hearsCourier = () => courierOrder !== undefined && placing.peek() !== "done";

export function hearOrderPages(): void {
  app.events.on("unSelDelivery", () => courierOrder && setCarrier(courierOrder, undefined));

  app.events.on("addressInfo", (told) => {
    if (!courierOrder || !hearsCourier()) return;
    if (told && "carryersModel" in told && told.carryersModel) setCarrier(courierOrder, told.carryersModel);
    readOrders();
    loadAddresses();
  });

  app.events.on("deleteAddress", () => hearsCourier() && readOrders());

  app.events.on("invoiceChange", (told) => {
    if (hearsCourier()) invoice.value = told.invoice;
  });

  app.events.on("giftSelChange", ({ selectedGifts }) => {
    if (hearsCourier()) gifts.value = selectedGifts;
  });

  app.events.on("couponSent", ({ couponId }) => {
    sentCoupon = couponId;
  });

  app.events.on("couponChange", (told) => {
    const tempId = String(told.tempId);
    const couponId = String(told.couponId ?? "");
    stored.amend(tempId, (order) => {
      stored.keepCoupon(tempId, couponId);
      if (order.couponId && !couponId) decline(tempId);
      return { ...order, couponId, price: told.activityPrice };
    });
  });

  app.events.on("pickupInfo", ({ orderId, pname, uPhone }) => {
    stored.amend(String(orderId), (order) => withPerson(order, pname, uPhone));
  });

  app.on("appear", () => {
    if (away) comeBack(away);
    away = undefined;
  });
}

/** A choice may still have been on its way when the customer left the order's page. */
function comeBack({ order: { tempId }, inStore }: Card): void {
  const sent = sentCoupon;
  sentCoupon = undefined;
  stored.amend(tempId, (order) => {
    // Asked for with the coupon known here, the order would get that one back.
    if (sent !== undefined && sent !== order.couponId) stored.keepCoupon(tempId, undefined);
    return order;
  });
  refreshOrders();
  if (!inStore) loadAddresses();
}
