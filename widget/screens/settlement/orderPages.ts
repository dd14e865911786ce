/** Opens an order's own page, and takes over the choices that this page reports by events. */
import { app } from "../../script/app";
import { placing } from "../../shop/checkout/placing/placeOrder";
import { followOrderPages } from "../../shop/checkout/several/followOrderPages";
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

/** The events of the courier's page name no order: they are about the courier order that was opened last. */
let courierOrder: string | undefined;
/** The card whose page is open over this one. */
let away: Card | undefined;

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

/**
 * Events reach all open pages. They concern this one only after it has opened a courier order, and until the orders are
 * placed.
 */
const hearsCourier = () => courierOrder !== undefined && placing.peek() !== "done";

export function hearOrderPages(): void {
  followOrderPages(stored);

  app.events.on("unSelDelivery", () => courierOrder && setCarrier(courierOrder, undefined));

  app.events.on("addressInfo", (told) => {
    if (!courierOrder || !hearsCourier()) return;
    if (told && "carryersModel" in told && told.carryersModel) {
      setCarrier(courierOrder, { option: told.carryersModel, destination: told.destination });
    }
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

  app.events.on("couponChange", (told) => {
    const tempId = String(told.tempId);
    const couponId = String(told.couponId ?? "");
    stored.amend(tempId, (order) => {
      stored.keepCoupon(tempId, couponId);
      if (order.couponId && !couponId) decline(tempId);
      return { ...order, couponId, price: told.activityPrice };
    });
  });

  // An order's page sends no event for a write whose answer was lost, so the orders are read on every return.
  app.on("appear", () => {
    if (away) refreshOrders();
    if (away && !away.inStore) loadAddresses();
    away = undefined;
  });
}
