/** Each order's own page: what it is opened with, and what it tells of the customer's choices there. */
import type { OrderInvoice } from "../../records/checkout";
import { app } from "../../script/app";
import { placing } from "../../shop/checkout/placing/placeOrder";
import { followOrderPages } from "../../shop/checkout/several/followOrderPages";
import { partOf } from "../../shop/checkout/tempOrders/readOrders";
import { heldCoupon } from "./balanceOrder";
import { couponChosen, orders, readAnew, showAnew, stored } from "./balanceState";
import type { Card } from "./batch";

/** An order's page doesn't say whose address it tells: it is that of the courier order opened last. */
let courierOrder: string | undefined;
let away = false;
/** A balance is placed without one; it only goes back to the page that told it. */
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

/** Placed orders can't be read any more; until an order's page was opened, events are those of other pages. */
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
    // That page has stored it already, whatever becomes of this request.
    stored.keepCoupon(tempId, couponId);
    stored.setCoupons([tempId], couponId);
  });

  // An order's page sends no event for a write whose answer was lost, so the orders are read on every return.
  app.on("appear", () => {
    if (away) stored.read();
    away = false;
  });
}
