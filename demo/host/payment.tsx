/** The circle of paying: the module hands over what to pay, the customer decides here, a result window says how it ended. */
import type { PaymentTransfer } from "../../widget/script/contracts/hostRequests";
import type { PanelOrder } from "../panel";
import { readState, tellBackend } from "./backend";
import { backBeneath, openWindow, showScreen } from "./phone/phone";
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

async function ordersOf(ids: string[]): Promise<PanelOrder[]> {
  const { orders } = await readState();
  return orders.filter((order) => ids.includes(order.id));
}

const isPaid = ({ status }: PanelOrder) => status !== "UNPAID" && status !== "CANCELLED";

/** Only the orders tell whether the money came in: an answer gets lost, and an order may run out of time. */
async function pay(ids: string[]): Promise<void> {
  await tellBackend("pay", { orderIds: ids, paid: true }).catch(() => undefined);
  if (!(await ordersOf(ids)).every(isPaid)) throw new Error("The money did not come in");
}

/** Whether the orders are paid in the end; nothing when that can't be found out. */
async function askToPay(title: string, ids: string[]): Promise<boolean | undefined> {
  const paid = await showScreen<boolean>((close) => (
    <PaymentSheet title={title} load={() => ordersOf(ids)} isPaid={isPaid} pay={() => pay(ids)} onEnd={close} />
  ));
  const ask = () => ordersOf(ids).then((orders) => orders.every(isPaid));
  return paid ?? ask().catch(() => undefined);
}

/** The wallet apps of the other edition. What the back end gives them to pay is the orders' ids, joined by "-". */
export const payByWallet = async (name: string, order: string): Promise<boolean> =>
  (await askToPay(name, order.split("-"))) === true;

export async function takePayment(transfer: PaymentTransfer): Promise<void> {
  last = transfer;
  const paid = await askToPay("Оплата заказа", orderIds(transfer));
  if (paid) openWindow("order_payment_success_win", transfer.isfromMyorder ? { isfromMyorder: "1" } : {});
  else if (paid === false) openWindow("order_payment_fail_win");
}

export async function payAgain(): Promise<void> {
  backBeneath(["order_payment_fail_win"]);
  if (last) await takePayment(last);
}
