/** An unpaid order: paid through the host, or given up. */
import type { AmountSource } from "../../records/checkout";
import type { OrderRecord } from "../../records/orders";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { tellChange } from "../../script/page/changes";
import { submitForm } from "../../script/submitForm";
import { t as fixed } from "../../script/texts/fixed/orders";
import { t } from "../../script/texts/ru_RU/my_order_form";
import { changeOrder } from "../../shop/orders/changeOrder";
import { type Order, piecesOf, readOrder } from "../../shop/orders/order";
import { nextScreenOpens } from "../../shop/payment/nextScreenOpens";
import type { OrderPayParams } from "../../shop/payment/orderPayParams";
import { markForReload, orders, pageSize, readAgain, restoreFilter, showAll } from "./orders";

interface Payable {
  order: Order;
  /** As the back end wrote it. */
  amount: number | string;
  /**
   * What the payment is made under: the `newId` that `judgeValue` gives, or else the order's
   * `parentId`.
   */
  batch: string;
}

/**
 * The last line decides, unlike the buttons, which go by the first. An order without lines counts
 * as "FULL_PAY".
 */
function sourceOfAmount({ details }: Order): AmountSource {
  const status = details.at(-1)?.status;
  if (status === "WAIT_DEPOSIT_PAY") return "DEPOSIT";
  return status === "WAIT_REST_PAY" ? "REST_PAY" : "FULL_PAY";
}

/** Amount and time left may have changed since the card was drawn. The search may also find other orders. */
async function payable({ orderId, parentId }: Order): Promise<Payable | undefined> {
  const found = await newDataRequest<OrderRecord | null>(api.searchOrderInfoThreeMonths, {
    path: [1, pageSize],
    body: { orderId },
  });
  if (!found) return undefined;
  // The id may be sent as a number while `Order` holds a string, and 61 === "61" would be false.
  // The `?.` passes over empty entries.
  const sent = found.resp.find((one) => String(one?.orderId) === orderId);
  const order = readOrder(sent);
  // Covers an order that was not found, one no longer unpaid and one whose price is not a number.
  // `void` starts the new reading without waiting for it and returns `undefined`, so there is no
  // payment to hand over.
  if (!sent || order.status !== "UNPAID" || Number.isNaN(order.price.account)) {
    app.toast(fixed.cannot_pay);
    return void readAgain();
  }
  const judged = await newDataRequest<{ newId?: string | null } | null>(api.judgeValue, { path: [orderId, parentId] });
  // Without an answer `judged` itself is returned, and again there is no payment. The amount is
  // taken as it was sent, not as the number that was checked above.
  return judged && { order, amount: sent.price.account, batch: judged.resp[0]?.newId ?? order.parentId };
}

/**
 * The order last given to the host, kept so that "disappear" can find its card. Until a first
 * handover it matches none.
 */
let handedOver: string | undefined;

/**
 * `order` is the one just read, `card` the one that was tapped; `card` serves only for
 * `sourceOfAmount`. The shared values are written before the host is called, so that they are in
 * place when its payment screen opens.
 */
function handOver({ order, amount, batch }: Payable, card: Order): void {
  app.shared.set("winSource", "my_order_form_win");
  app.shared.set("fee", amount);
  app.shared.set("orderId", batch);
  app.shared.set("newOrderId", order.orderId);
  app.shared.set("deadLine", order.payDeadline);
  const params: OrderPayParams = {
    orderId: [order.orderId],
    parentId: batch,
    totalAmount: amount,
    hasPickUp: order.distribution === "PICKUP",
    codeFlag: true,
    payIntervalMills: order.payIntervalMills,
    sourceOfAmount: sourceOfAmount(card),
    orderInfo: { quantity: piecesOf(order) },
  };
  handedOver = order.orderId;
  // Told at the handover, before the outcome of the payment is known.
  tellChange("orders");
  // Encoded, so that the quotes and braces of the JSON reach the host as one plain string.
  const orderPayParams = encodeURIComponent(JSON.stringify(params));
  app.host("vornH5Pay", { orderPayParams, totalAmount: amount, isfromMyorder: "1" });
}

// After a failed payment the list is in view for a moment; the window that then covers it lets the customer pay again.
app.on("disappear", () => {
  // A card that has gone, or is no longer unpaid, needs no further reading on this account.
  if (orders.items.value.some(({ orderId, status }) => orderId === handedOver && status === "UNPAID")) markForReload();
});

export function atOncePay(card: Order): void {
  markForReload();
  submitForm({
    send: () => payable(card),
    done(payment) {
      handOver(payment, card);
      return nextScreenOpens();
    },
  });
}

/**
 * `onPage` copies the fields into `searchCriteria` when the first page of all orders arrives.
 * Restoring them first keeps words that were typed but never searched for from getting in there.
 */
function afterCancelling(): void {
  restoreFilter();
  showAll();
}

/**
 * Both endings do the same: when no answer comes, only a fresh list can show whether the order was
 * cancelled.
 */
export function cannelPay({ orderId }: Order): void {
  changeOrder({
    ask: { title: t.tip, text: t.confirm_is_cancel_order, buttons: [t.confirm_cancel, t.cancel_cancel] },
    operation: api.cannelOrder,
    orderId,
    body: {},
    done: afterCancelling,
    unanswered: afterCancelling,
  });
}
