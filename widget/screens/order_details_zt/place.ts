/** The tap that places the order: the person is stored first, then the order goes out as it is shown. */
import { t } from "../../script/texts/ru_RU/order_details_zt";
import { reportPurchase } from "../../shop/analytics/reportPurchase";
import { direct, flashCart, order, stored } from "../../shop/checkout/confirmation/confirmation";
import { personSaved } from "../../shop/checkout/person/collector";
import { formalOrder, formalOrderInfo, noInvoice, noNotes } from "../../shop/checkout/placing/formalOrder";
import { purchase } from "../../shop/checkout/placing/placement";
import { onePlacing, type Placer, placeOrders } from "../../shop/checkout/placing/placeOrder";
import { usualReactions } from "../../shop/checkout/placing/refusals";
import { passPayment } from "../../shop/payment/passPayment";

/** Reads the order. Where this page places it, online payment is then stored with it. */
export async function readAnew(): Promise<void> {
  const shown = (await stored.read()) && order.peek();
  if (shown && direct) stored.payOnline(shown.tempId);
}

const placer: Placer = {
  placement: purchase("StoreFrom"),
  reactions: usualReactions,
  t: { ...t, title: t.tip, ok: t.sure, leave: t.back },
  freshen: ["freshCart", "freshDetail"],
  reread: readAnew,
  leadOn: (payment) => passPayment(payment, "order_details_zt"),
  report: ({ orders, placed }) => reportPurchase(orders, placed.orderId, { speed: "standard" }),
};

export const place = () =>
  onePlacing(async () => {
    const shown = (await stored.settled()) && order.peek();
    if (!shown || (shown.distribution === "PICKUP" && !(await personSaved(shown)))) return;
    const orders = [shown];
    const infos = [formalOrderInfo(shown, [], noNotes)];
    const body = formalOrder({ orders, infos, invoice: noInvoice, flashCart, now: Date.now() });
    await placeOrders({ orders, body }, placer);
  });
