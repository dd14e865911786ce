/** The circle of paying: the module hands over what to pay, the customer decides here, a result window says how it ended. */
import type { PaymentTransfer } from "../../widget/script/hostRequests";
import type { PanelOrder } from "../panel";
import { readState, tellBackend } from "./backend";
import { backBeneath, openWindow, showScreen } from "./phone";
import { PaymentSheet } from "./sheets/PaymentSheet";

/** What "pay again" repeats. */
let last: PaymentTransfer | undefined;

function orderIds(transfer: PaymentTransfer): string[] {
  try {
    const { orderId } = JSON.parse(decodeURIComponent(transfer.orderPayParams)) as { orderId?: unknown };
    return [orderId ?? []].flat().map(String);
  } catch {
    return [];
  }
}

/** The orders as the back end has them now; only those that still wait for money. */
async function ordersToPay(ids: string[]): Promise<PanelOrder[]> {
  const { orders } = await readState();
  return orders.filter((order) => ids.includes(order.id) && order.due > 0);
}

/** The answer to a payment may get lost: the orders tell whether it came through. */
async function pay(ids: string[]): Promise<void> {
  try {
    await tellBackend("pay", { orderIds: ids, paid: true });
  } catch (lost) {
    const { orders } = await readState();
    const open = orders.some(({ id, status }) => ids.includes(id) && (status === "UNPAID" || status === "CANCELLED"));
    if (open) throw lost;
  }
}

export async function takePayment(transfer: PaymentTransfer): Promise<void> {
  last = transfer;
  const ids = orderIds(transfer);
  const paid = await showScreen<boolean>((close) => (
    <PaymentSheet load={() => ordersToPay(ids)} pay={() => pay(ids)} onEnd={close} />
  ));
  if (paid) openWindow("order_payment_success_win", transfer.isfromMyorder ? { isfromMyorder: "1" } : {});
  else openWindow("order_payment_fail_win");
}

export async function payAgain(): Promise<void> {
  backBeneath(["order_payment_fail_win"]);
  if (last) await takePayment(last);
}
