/** What the refund of a line before shipment and that of a deposit share: what they send, and where they lead. */
import type { DepositRefundApplication } from "../../../records/aftersales";
import { app } from "../../../script/app";
import { filled } from "../../../script/backend/filled";
import type { LineRefundParams } from "../../../script/contracts/pages";
import type { Grounds } from "./RefundForm";

/**
 * The reason goes out as its code, `value`, not as the `meaning` that the customer saw. Both
 * amounts are taken as the caller gives them; nothing is calculated here.
 */
export const lineRefund = (
  params: LineRefundParams,
  { reason, comment }: Grounds,
  { compensateMoney, refundMoney }: Pick<DepositRefundApplication, "compensateMoney" | "refundMoney">,
): DepositRefundApplication => ({
  orderId: params.refundApply_orderNum,
  productId: params.refundApply_productId,
  refundReason: reason.value,
  refundDesc: comment,
  detailId: params.refundApply_detailId,
  compensateMoney,
  refundMoney,
});

export function showRefund(
  { searchCriteria, pageNum, eachOrderClassName, refundApply_detailId: detailId }: LineRefundParams,
  filed: unknown,
  texts: { refundType: string; refundStatusInfo: string },
): void {
  // Sent before the window opens, with the three params that tell the listener which order list
  // entry is meant.
  app.events.send("refresh", { searchCriteria, pageNum, eachOrderClassName });
  // `filed` is nothing where the answer was lost. Without an id from the reply, the refund is
  // looked up by the line's `detailId` instead.
  const { refundId: id } = filled({ refundId: "" }, filed);
  app.open("see_refund_win", { ...(id ? { id } : { detailId }), ...texts });
}
