/**
 * What the status of an order reads like. Each screen has its own table and its own words for the keys, and several
 * codes share one label: decide on the code, never on what comes from here.
 */
import type { OrderStatus } from "../../records/orders";

export type StatusLabels = Partial<Record<string, string>>;

type Texts<Key extends string> = Record<Key, string>;

type CommonTexts = Texts<
  | "pending_delivery"
  | "already_shipped"
  | "successful_trade"
  | "transaction_closure"
  | "buyer_back"
  | "seller_collect_goods"
>;
type ShortTexts = CommonTexts & Texts<"pending_payment" | "partial_shipments" | "transaction_cancel" | "pending">;
type PresaleTexts = Texts<"prepayment_payable" | "end_payment" | "deposit_in_advance">;
export type ExchangeOrderTexts = CommonTexts & PresaleTexts & Texts<"time_closed">;

type OrderLabels = Partial<Record<OrderStatus, string>>;

const common = (t: CommonTexts): OrderLabels => ({
  WAIT_SHIP: t.pending_delivery,
  SHIPPED: t.already_shipped,
  FINISHED: t.successful_trade,
  CLOSED: t.transaction_closure,
  WAIT_BACK: t.buyer_back,
  WAIT_CONFIRM: t.seller_collect_goods,
});

const presale = (t: PresaleTexts): OrderLabels => ({
  WAIT_DEPOSIT_PAY: t.prepayment_payable,
  WAIT_REST_PAY: t.end_payment,
  ORDER_TYPE: t.deposit_in_advance,
});

/** Of delivered orders in the bin and the pick-up details. */
export const shortLabels = (t: ShortTexts): OrderLabels => ({
  ...common(t),
  UNPAID: t.pending_payment,
  PARTIAL_SHIP: t.partial_shipments,
  CANCELLED: t.transaction_cancel,
  WAIT_PICK: t.pending,
});

/** Of delivered orders in the order list and the delivery details. */
export const fullLabels = (t: ShortTexts & PresaleTexts & Texts<"transaction_cancellation">): OrderLabels => ({
  ...shortLabels(t),
  ...presale(t),
  REST_PAY_CANCELLED: t.transaction_cancellation,
});

export const pickupLabels = (t: ShortTexts & Texts<"already_paid">): OrderLabels => ({
  ...shortLabels(t),
  WAIT_SHIP: t.already_paid,
});

/** Of the order that replaces goods in an exchange. */
export const exchangeOrderLabels = (t: ExchangeOrderTexts): StatusLabels => ({
  ...common(t),
  ...presale(t),
  TIME_CLOSED: t.time_closed,
});

/** A code that the table lacks shows itself. */
export const orderStatus = (code: string, labels: StatusLabels): string => labels[code] ?? code;
