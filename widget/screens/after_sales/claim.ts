/** What may still be claimed of a shipped line. */
import type { AfterSalesReason, RefundInfo } from "../../records/aftersales";
import { kopecks } from "../../script/formats";
import { claimAmount, refundedFreight, wholeClaim } from "../../shop/aftersales/claimAmount";
import type { ClaimKind } from "../../shop/aftersales/claimKind";

export const returnable = ({ deliveryNum, count }: RefundInfo): number => Math.max(0, deliveryNum - count);

/** None while an application of the line is under way. */
export function offeredKinds(line: RefundInfo): ClaimKind[] {
  if (line.notEndNum >= 1) return [];
  return returnable(line) >= 1 ? ["return", "refund"] : ["refund"];
}

const moneyLeft = ({ orderInfo, shippMoney, refundMoney, replaceAmount }: RefundInfo): number =>
  [shippMoney, refundMoney, replaceAmount].reduce(
    (left, claimed) => left - kopecks(claimed),
    kopecks(orderInfo.totalFee),
  ) / 100;

/** Without these nobody can tell whether, or how much, to claim. */
export function isComplete({ notEndNum, deliveryNum, orderInfo }: RefundInfo): boolean {
  const { unitPrice, lastPrice, totalFee, quantity } = orderInfo;
  const needed = [notEndNum, unitPrice, totalFee, ...(deliveryNum === quantity ? [lastPrice] : [])];
  return notEndNum >= 1 || !needed.some(Number.isNaN);
}

export function amountFor(kind: ClaimKind, line: RefundInfo, n: number, reason: AfterSalesReason | undefined): number {
  const { unitPrice, lastPrice, quantity } = line.orderInfo;
  const max = returnable(line);
  const left = moneyLeft(line);
  const freight = refundedFreight(line, reason);
  if (kind === "refund" && n === max) return wholeClaim(left, freight);
  return claimAmount({ n, max, unitPrice, lastPrice, whole: line.deliveryNum === quantity, left, freight });
}

/** The pieces that the quantity field asks for, or what is wrong with it. A fraction doesn't count. */
export function askedPieces(typed: string, max: number): number | "empty" | "none" | "tooMany" {
  if (typed === "") return "empty";
  const n = Number.parseInt(typed, 10);
  if (n === 0) return "none";
  return n > max ? "tooMany" : n;
}
