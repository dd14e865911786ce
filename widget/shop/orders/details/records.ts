/** The exchanges, returns and refunds of one line, as the rows of their sheet. */
import type { AfterSalesSummary } from "../../../records/orders";
import { filled } from "../../../script/backend/filled";
import {
  type ExchangeTexts,
  exchangeEntryStatus,
  type RefundStatusTexts,
  refundStatus,
} from "../../aftersales/refundStatus";

export type RecordTexts = ExchangeTexts &
  Omit<RefundStatusTexts, "closed"> &
  Record<"closeds" | "exchange_goods" | "salse_return" | "refund", string>;

export interface RecordRow {
  id: string;
  page: "see_after_sales_exchange_goods_win" | "see_after_sales_express_win" | "see_after_sales_only_refund_win";
  /** Its kind, and its place among those of its kind, from 1. */
  name: string;
  place: number;
  status: string;
  /** The goods are awaited, and the shop pays the courier. */
  freeCourier: boolean;
}

const blankList: AfterSalesSummary["returns"] = [{ id: "", status: "", isReasonFreight: "N" }];

export function recordRows(sent: unknown, t: RecordTexts): RecordRow[] {
  const { replaces, returns, refunds } = filled({ replaces: blankList, returns: blankList, refunds: blankList }, sent);
  // In these groups `closed` is said of an order.
  const claimStatus = (code: string) => refundStatus(code, { ...t, closed: t.closeds });
  const rows = (list: typeof blankList, page: RecordRow["page"], name: string, label: (code: string) => string) =>
    list.map(({ id, status, isReasonFreight }, at) => ({
      id,
      page,
      name,
      place: at + 1,
      status: label(status),
      freeCourier: status === "WAIT_SEND_WH" && isReasonFreight === "Y",
    }));
  return [
    ...rows(replaces, "see_after_sales_exchange_goods_win", t.exchange_goods, (code) => exchangeEntryStatus(code, t)),
    ...rows(returns, "see_after_sales_express_win", t.salse_return, claimStatus),
    ...rows(refunds, "see_after_sales_only_refund_win", t.refund, claimStatus),
  ];
}
