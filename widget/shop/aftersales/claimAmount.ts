/** What the customer gets back for pieces of a line. Amounts are roubles, and are added as kopecks. */
import type { AfterSalesReason, RefundInfo } from "../../records/aftersales";
import { kopecks } from "../../script/formats";

export interface ClaimedPieces {
  /** Pieces claimed, and the most that can be. */
  n: number;
  max: number;
  unitPrice: number;
  lastPrice: number;
  /** Every piece of the line was shipped, so the last one is among those that can be claimed. */
  whole: boolean;
  /** What is left of the money paid for the line. */
  left: number;
  /** The delivery fee, where it is refunded. */
  freight?: number;
}

export function claimAmount({ n, max, unitPrice, lastPrice, whole, left, freight = 0 }: ClaimedPieces): number {
  const rounding = whole && n === max && n > 0 ? kopecks(lastPrice) - kopecks(unitPrice) : 0;
  return wholeClaim(Math.min((n * kopecks(unitPrice) + rounding) / 100, left), freight);
}

/** All of the money that is left, and the delivery fee on top. */
export const wholeClaim = (left: number, freight = 0): number => (Math.max(0, kopecks(left)) + kopecks(freight)) / 100;

type Fee = Pick<RefundInfo, "isFreightFlag" | "freight">;

/** The delivery fee comes back once, and only for some reasons. */
export const addsFreight = ({ isFreightFlag }: Fee, reason: AfterSalesReason | undefined): boolean =>
  isFreightFlag === "N" && reason?.freightFlag === "Y";

export const refundedFreight = (fee: Fee, reason: AfterSalesReason | undefined): number =>
  addsFreight(fee, reason) ? fee.freight : 0;
