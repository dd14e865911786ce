/** The tap that places the order: the person is stored first, then the order goes out as it is shown. */
import type { TempOrder } from "../../records/checkout";
import { app } from "../../script/app";
import { t as own } from "../../script/texts/fixed/checkout";
import { t } from "../../script/texts/ru_RU/order_details_zt";
import { withoutWayBack } from "../../script/withoutWayBack";
import { reportPurchase } from "../../shop/analytics/reportPurchase";
import { direct, flashCart, order, stored } from "../../shop/checkout/confirmation/confirmation";
import { personSaved } from "../../shop/checkout/person/collector";
import { formalOrder, formalOrderInfo, noInvoice, noNotes } from "../../shop/checkout/placing/formalOrder";
import { onePlacing, type PlacingPage, placeOrders } from "../../shop/checkout/placing/placeOrder";
import { purchase } from "../../shop/checkout/placing/placingKind";
import { usualReactions } from "../../shop/checkout/placing/refusals";
import { passPayment } from "../../shop/payment/passPayment";

/** Reads the order. Where this page places it, online payment is then stored with it. */
export async function readAnew(): Promise<void> {
  const shown = (await stored.read()) && order.peek();
  if (shown && direct) stored.payOnline(shown.tempId);
}

const page: PlacingPage = {
  kind: purchase("StoreFrom"),
  reactions: usualReactions,
  t: { ...t, title: t.tip, ok: t.sure, leave: t.back },
  freshen: ["freshCart", "freshDetail"],
  reread: readAnew,
  leadOn: (payment) => passPayment(payment, "order_details_zt"),
  report: ({ orders, placed }) => reportPurchase(orders, placed.orderId, { speed: "standard" }),
};

/**
 * The update that came with the reading may have been lost. An order that still says "cash" would be paid here and once
 * more in the store. One that says nothing is only ever paid online.
 */
async function paidOnline({ tempId, payMethod }: TempOrder): Promise<boolean> {
  if (payMethod !== "cash") return true;
  const written = await withoutWayBack(() => stored.payOnline(tempId));
  if (written === "incomplete") app.toast(own.not_updated);
  return written === "stored";
}

export const place = () =>
  onePlacing(async () => {
    const asked = (await stored.settled()) && order.peek();
    if (!asked || (asked.distribution === "PICKUP" && !(await personSaved(asked)))) return;
    const shown = (await paidOnline(asked)) && order.peek();
    if (!shown) return;
    const orders = [shown];
    const infos = [formalOrderInfo(shown, [], noNotes)];
    const body = formalOrder({ orders, infos, invoice: noInvoice, flashCart, now: Date.now() });
    await placeOrders({ orders, body }, page);
  });
