/** Opens an order's own page, and takes over the choices that this page reports by events. */
import type { OrderInvoice } from "../../records/checkout";
import { app } from "../../script/app";
import { placing } from "../../shop/checkout/placing/placeOrder";
import { followOrderPages } from "../../shop/checkout/several/followOrderPages";
import { partOf } from "../../shop/checkout/tempOrders/readOrders";
import { heldCoupon } from "./balanceOrder";
import { couponChosen, orders, readAnew, showAnew, stored } from "./balanceState";
import type { Card } from "./batch";

/** The event `addressInfo` names no order: it is about the courier order that was opened last. */
let courierOrder: string | undefined;
let away = false;
/** A balance is placed without an invoice. One that an order's page reports is only passed back to that page. */
let invoice: OrderInvoice | undefined;

/** `isPressExpInfo`: the customer tapped the address, and the page opens with the address book. */
export function openOrder({ order, part, way }: Card, isPressExpInfo = false): void {
  const { tempId } = order;
  const { notice, nationalCode } = partOf(order).address;
  const others = orders.peek().filter((other) => other.tempId !== tempId);
  const own =
    way === "courier"
      ? { nationalCode: nationalCode ?? "", orderNum: part.orderNum, isPressExpInfo, invoice }
      : { nationalCode, notice };
  if (way === "courier") courierOrder = tempId;
  away = true;
  app.open("order_details_stage2_win", {
    orderData: order,
    usedCoupons: others.map(heldCoupon).filter(Boolean),
    tempOrderParam: stored.queryOf(tempId),
    source: 4,
    couponChosen: couponChosen.peek(),
    ...own,
  });
}

/**
 * Events reach all open pages. They concern this one only after it has opened a courier order, and until the orders are
 * placed.
 */
const hearsCourier = () => courierOrder !== undefined && placing.peek() !== "done";

export function hearOrderPages(): void {
  followOrderPages(stored);

  app.events.on("addressInfo", async (told) => {
    const distributionId = told && "key5" in told && told.key5;
    if (!courierOrder || !hearsCourier() || !distributionId) return;
    if (await stored.setWay({ distribution: "EXPRESS", tempId: courierOrder, distributionId })) showAnew();
  });

  app.events.on("deleteAddress", () => hearsCourier() && readAnew());

  app.events.on("invoiceChange", (told) => {
    if (hearsCourier()) invoice = told.invoice;
  });

  app.events.on("couponStage2Change", (told) => {
    const tempId = String(told.tempId);
    const couponId = String(told.couponId ?? "");
    if (stored.queryOf(tempId).length === 0) return;
    couponChosen.value = true;
    // The order's page has stored the coupon already, so it is kept even if the next request fails.
    stored.keepCoupon(tempId, couponId);
    stored.setCoupons([tempId], couponId);
  });

  // An order's page sends no event for a write whose answer was lost, so the orders are read on every return.
  app.on("appear", () => {
    if (away) stored.read();
    away = false;
  });
}
