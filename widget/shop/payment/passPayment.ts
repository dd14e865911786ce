import type { FormalOrderReply, TempOrder } from "../../records/checkout";
import { app } from "../../script/app";
import { orderPayParams, type Payer } from "./orderPayParams";

export interface PlacedOrders {
  placed: FormalOrderReply;
  orders: readonly TempOrder[];
  /** What the customer agreed to pay, with two decimals. */
  totalAccount: string;
}

/** What the result windows show; others around the module read it too. */
export function storePayment({ placed, totalAccount }: Omit<PlacedOrders, "orders">): void {
  app.shared.set("fee", totalAccount);
  app.shared.set("orderId", placed.parentId);
  app.shared.set("newOrderId", placed.orderId[0] ?? "");
  app.shared.set("deadLine", placed.payDeadline);
}

/** The host takes the payment and leads on to its result. */
export function passPayment(payment: PlacedOrders, from: Payer): void {
  const { placed, orders, totalAccount } = payment;
  storePayment(payment);
  const beside = { totalAmount: totalAccount, orderId: placed.parentId, newOrderId: placed.orderId[0] ?? "" };
  app.host("vornH5Pay", {
    orderPayParams: encodeURIComponent(JSON.stringify(orderPayParams(placed, orders, from))),
    ...(from !== "settlement_stage2" && beside),
  });
}

/** Nothing to take yet: the courier is paid at the door. */
export function passCashOrder(payment: PlacedOrders): void {
  storePayment(payment);
  app.open("order_cash_success_win", {});
}
