/** What the status of a return, a refund or an exchange reads like, in the words of the screen that shows it. */
import type { RefundStatus } from "../../records/aftersales";
import { type ExchangeOrderTexts, exchangeOrderLabels, type StatusLabels } from "../orders/orderStatus";

/** The key of a status is its code in small letters: each group of texts that shows one needs them all. */
export type RefundStatusTexts = Record<Lowercase<RefundStatus> | "unknown_status", string>;

const keys: { [S in RefundStatus]: Lowercase<S> } = {
  RETURN_UNAPPROVED: "return_unapproved",
  WAIT_SEND_WH: "wait_send_wh",
  WAIT_SEND_STORE: "wait_send_store",
  WAIT_RETURN_STORE: "wait_return_store",
  WAIT_CONFIRM: "wait_confirm",
  BUYER_UNCONFIRMED: "buyer_unconfirmed",
  REFUND_UNAPPROVED: "refund_unapproved",
  REFUSED: "refused",
  SUCCESS: "success",
  OFFLINE_SUCCESS: "offline_success",
  FAILED: "failed",
  CLOSED: "closed",
  TIME_CLOSED: "time_closed",
};

const isStatus = (code: string): code is RefundStatus => Object.hasOwn(keys, code);

export const refundStatus = (code: string, t: RefundStatusTexts): string =>
  t[isStatus(code) ? keys[code] : "unknown_status"];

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
