/** Payments that the module takes itself, in the other edition: amount, channels, their requests, and how it ended. */
import type { ApplePayReply, ChannelReply, OrderAmountInfo, WechatPrepay } from "../../../widget/records/payments";
import { answer, type Call, forCustomer, type Handlers, refuse } from "../call";
import { pay } from "../orders/life";
import { flag, kopecks, type Order, roubles } from "../world";
import { bankForm, billOf, sumOf } from "./bank";

/** The customer's orders that these ids name, each by its own or by that of its batch. */
const named = ({ world, customer }: Call, ids: (string | null)[]): Order[] =>
  world.orders.filter(
    (order) => order.customer === customer?.id && (ids.includes(order.id) || ids.includes(order.batch)),
  );

const isDue = ({ status }: Order): boolean => status === "UNPAID";

/**
 * Ids of orders that are no longer UNPAID are dropped without a word, so a caller sees a refusal
 * only when none is left.
 */
const listedDue = (call: Call): Order[] =>
  named(
    call,
    call.body.items().map((id) => id.asText()),
  ).filter(isDue);

/** Nothing when the payment is not due any more, or not with this amount. */
function payable(call: Call, id: string | null, amount: string | null): Order[] | undefined {
  const due = named(call, [id]).filter(isDue);
  // The amount must equal the sum of all the named orders that are still unpaid. For a batch of
  // 1200 and 800 roubles only 2000 will do; once the first is paid, only 800.
  return due.length > 0 && sumOf(due) === kopecks(Number(amount)) ? due : undefined;
}

const queried = (call: Call) => payable(call, call.query.get("orderId"), call.query.get("amount"));

/**
 * It serves twice: as the code of a refusal, and as the plain text that toBank and alipayOrder
 * answer with.
 */
const timeOut = "ORDER_PAYMENT_TIME_OUT";
const notDue = (): Response => refuse(timeOut, "Этот заказ больше не ждёт оплаты.");

function amountInfo(orders: Order[]): OrderAmountInfo {
  // Adds up one part of the price over the orders, in the unit they are kept in; roubles converts
  // the sum afterwards.
  const sum = (part: "deposit" | "freight" | "discount") => orders.reduce((all, { price }) => all + price[part], 0);
  // The first order speaks for the whole payment, so its phase is reported for the others too.
  // Without a pre-sale it is undefined, which gives an empty salePhase. For a balance, restAccount
  // takes freight out of the account and puts the discount back: 900 with freight 300 and discount
  // 100 gives 900 - 300 + 100 = 700.
  const due = orders[0]?.presale?.due;
  return {
    account: roubles(sumOf(orders)),
    isDepositSale: flag(due !== undefined),
    salePhase: due ? ({ deposit: "FIRST_PHASE", balance: "SECOND_PHASE" } as const)[due] : "",
    deposit: roubles(sum("deposit")),
    restAccount: due === "balance" ? roubles(sumOf(orders) - sum("freight") + sum("discount")) : 0,
    freight: roubles(sum("freight")),
    discount: roubles(sum("discount")),
  };
}

/** A pre-sale that waits for its balance has its deposit paid, and no more. */
function isPaid({ status, paidAt }: Order, sourceOfAmount: string | null): boolean {
  return paidAt !== undefined || (sourceOfAmount === "DEPOSIT" && status === "WAIT_REST_PAY");
}

/**
 * Nothing is paid here. The form only opens the bank's page, and bankVisit pays the orders once
 * the customer has agreed there.
 */
const toBank = forCustomer((call) => {
  const orders = queried(call);
  return orders ? bankForm(orders, call.headers) : new Response(timeOut);
});

export const paymentHandlers: Handlers = {
  queryForOrdersPrice: forCustomer((call) => {
    const orders = listedDue(call);
    return orders.length > 0 ? answer([amountInfo(orders)]) : notDue();
  }),

  /** Goods leave the shelf when their order is placed: an order that stands has them. */
  validateStockBeforePay: forCustomer((call) => (listedDue(call).length > 0 ? answer([]) : notDue())),

  queryPaymentChannel: forCustomer(({ world, customer }) => {
    // One paid order at any time is enough, whichever orders are being paid now. The channels
    // below are all shown regardless of it.
    const hasPaid = world.orders.some((order) => order.customer === customer.id && order.paidAt !== undefined);
    const codes = ["UNIONPAY", "WECHATPAY", "ALIPAY", "CMB", "VORNPAY"];
    const reply: ChannelReply = [
      { paymentSuccessed: flag(hasPaid) },
      codes.map((paymentType) => ({ paymentType, visibleFlag: "Y" })),
    ];
    return answer(reply);
  }),

  alipayOrder: forCustomer((call) => {
    const orders = payable(call, call.query.get("WIDout_trade_no"), call.query.get("WIDtotal_fee"));
    // The bill joins the orders' own ids with dashes, even when the request named a batch.
    return new Response(orders ? billOf(orders) : timeOut);
  }),

  weixinPayOrder: forCustomer((call) => {
    const orders = payable(call, call.body.text("orderId"), call.body.text("account"));
    if (!orders) return notDue();
    // The bill stands in for the prepay id, the nonce is new for each request, and the timestamp
    // is in whole seconds, cut down from milliseconds.
    const prepay: WechatPrepay = {
      appid: "demo-app",
      prepayid: billOf(orders),
      partnerid: "demo-shop",
      noncestr: crypto.randomUUID(),
      timestamp: String(Math.floor(call.now / 1000)),
      package: "demo-package",
      sign: "demo-signature",
    };
    return answer([prepay]);
  }),

  applePayOrder: forCustomer((call) => {
    const orders = queried(call);
    // A payment that is not due is told by respCode "01" and an empty tn, not by a refusal as in
    // the other JSON replies.
    const reply: ApplePayReply = orders ? { respCode: "00", tn: billOf(orders) } : { respCode: "01", tn: "" };
    return Response.json(reply);
  }),

  unionpayOrder: toBank,
  cmbPayOrder: toBank,

  vornPayOrder: forCustomer((call) => {
    // The field name is read exactly as the request spells it; another spelling here would miss
    // the amount.
    const orders = payable(call, call.body.text("orderId"), call.body.text("acoumt"));
    if (!orders) return notDue();
    // Unlike the channels above, this one pays at once, with no page or wallet in between.
    for (const order of orders) pay(call.world, order, call.now);
    return answer([]);
  }),

  /** 2 is paid. */
  checkPayResult: forCustomer((call) => {
    // The id may be an order's or a batch's. Orders with another payMethod are left out, so they
    // cannot hold back the result.
    const orders = named(call, [call.query.get("orderId")]).filter(({ payMethod }) => payMethod === "online");
    if (orders.length === 0) return refuse("OD_PARENTID_ERROR", "Такого платежа нет.");
    // A batch counts as paid only when each of its online orders is: one paid and one waiting give
    // 1.
    return answer([orders.every((order) => isPaid(order, call.query.get("sourceOfAmount"))) ? 2 : 1]);
  }),
};
