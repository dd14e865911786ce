import type { AfterSalesReason } from "../../records/aftersales";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";

/** Their names mislead: the second is the list for a refund without a return. */
const lists = { return: api.refundReason, refund: api.salesReturnReason, unshipped: api.acquireRefundReason };

/** "unshipped" serves deposits and cancellations too. */
type ReasonKind = keyof typeof lists;

const blank: AfterSalesReason = { value: "", meaning: "", relatedcomp: "N", freightFlag: "N" };

/** In the order in which they are offered; nothing when they did not come. */
export async function readReasons(kind: ReasonKind, detailId: string): Promise<AfterSalesReason[] | undefined> {
  const reply = await newDataRequest(lists[kind], { path: detailId, overlay: "none" });
  // There always are some, and without one no claim can be sent.
  return reply?.resp.length ? filled([blank], reply.resp) : undefined;
}
