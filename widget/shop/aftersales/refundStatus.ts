/** What the status of a return, a refund or an exchange reads like, in the words of the screen that shows it. */
import { type ExchangeOrderTexts, exchangeOrderLabels, type StatusLabels } from "../orders/orderStatus";

/** The key of a status is its code in small letters. */
const keys = [
  "return_unapproved",
  "wait_send_wh",
  "wait_send_store",
  "wait_return_store",
  "wait_confirm",
  "buyer_unconfirmed",
  "refund_unapproved",
  "refused",
  "success",
  "offline_success",
  "failed",
  "closed",
  "time_closed",
] as const;

export type RefundStatusTexts = Record<(typeof keys)[number] | "unknown_status", string>;

export function refundStatus(code: string, t: RefundStatusTexts): string {
  return t[keys.find((key) => key.toUpperCase() === code) ?? "unknown_status"];
}

type WayBackTexts = Record<
  "upload_logistics_information" | "seller_collect_goods" | "cancel_cancel" | "time_closed" | "replacement_storage",
  string
>;

/** Of the goods that go back in an exchange. */
export const wayBackLabels = (t: WayBackTexts): StatusLabels => ({
  UNUPLOAD_EXPR: t.upload_logistics_information,
  UNCONFIRM_RCV: t.seller_collect_goods,
  CANCELLED: t.cancel_cancel,
  CLOSED: t.time_closed,
  INBOUND: t.replacement_storage,
});

export type ExchangeTexts = WayBackTexts & ExchangeOrderTexts & { unknown_status: string };

/** An exchange that is told by one code: that of the way back, or that of the new order. */
export const exchangeEntryStatus = (code: string, t: ExchangeTexts): string =>
  wayBackLabels(t)[code] ?? exchangeOrderLabels(t)[code] ?? t.unknown_status;
