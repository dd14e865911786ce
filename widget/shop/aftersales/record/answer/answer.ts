/** The customer's answer to the shop's proposal: how much it may ask, what is wrong with it, and where the goods go. */
import type { AfterSalesReason, NegotiationConfirmation, RefundInfo } from "../../../../records/aftersales";
import { amountText } from "../../../../script/formats";
import { t as returns } from "../../../../script/texts/ru_RU/see_after_sales_express";
import { claimAmount, refundedFreight, wholeClaim } from "../../claimAmount";
import type { ClaimKind } from "../../claimKind";
import { mainWarehouse } from "../../mainWarehouse";
import type { Claim } from "../claim";

/** What the fields hold. */
export interface Answer {
  reason: AfterSalesReason | undefined;
  /** Of a return alone. */
  quantity: string;
  amount: string;
  compensation: string;
  comment: string;
}

/** As a field shows it; nothing for an amount that is not known. */
export const twoDecimals = (amount: number): string => (Number.isNaN(amount) ? "" : amountText(amount));

export const compensated = ({ reason }: Answer): boolean => reason?.relatedcomp === "Y";

/** An empty quantity stands for the pieces of the application. */
export function mostMoney(kind: ClaimKind, claim: Claim, { reason, quantity }: Answer): number {
  const freight = refundedFreight(claim, reason);
  if (kind === "refund") return wholeClaim(claim.returnMoney, freight);
  return claimAmount({
    n: Math.min(quantity ? Number(quantity) : claim.returnQuantity, claim.returnNum),
    max: claim.returnNum,
    unitPrice: claim.unitPrice,
    lastPrice: claim.lastPrice,
    whole: claim.deliveryNum === claim.quantity,
    left: claim.returnMoney,
    freight,
  });
}

/** What a field holds once it is left. A limit that is not known cuts nothing. */
export function withinLimits(typed: string, most: number, least = 0): { text: string; raised: boolean } {
  if (!typed) return { text: "", raised: false };
  const raised = Number(typed) < least;
  const amount = raised ? least : Number(typed);
  return { text: twoDecimals(Number.isNaN(most) ? amount : Math.min(amount, most)), raised };
}

export type AnswerCheckTexts = Record<
  | "select_return_reason"
  | "input_refund_money"
  | "refund_amount_can_not_bigger_than"
  | "compensation_amount_is_null"
  | "compensation_amount_can_not_bigger_than",
  string
>;

function quantityFault(quantity: string, most: number): string | undefined {
  if (!quantity) return returns.input_return_num;
  return Number(quantity) === 0 || Number(quantity) > most ? returns.return_num_can_not_bigger_than : undefined;
}

function compensationFault(compensation: string, most: number, t: AnswerCheckTexts): string | undefined {
  if (!compensation) return t.compensation_amount_is_null;
  return Number(compensation) > most ? t.compensation_amount_can_not_bigger_than + most : undefined;
}

/** The first thing that is wrong. Goods may go back for nothing; a refund of nothing is none. */
export function answerFault(kind: ClaimKind, claim: Claim, answer: Answer, t: AnswerCheckTexts): string | undefined {
  if (!answer.reason) return t.select_return_reason;
  const pieces = kind === "return" && quantityFault(answer.quantity, claim.returnNum);
  if (pieces) return pieces;
  if (!answer.amount || (kind === "refund" && Number(answer.amount) === 0)) return t.input_refund_money;
  const most = mostMoney(kind, claim, answer);
  if (Number(answer.amount) > most) return t.refund_amount_can_not_bigger_than + most;
  return compensated(answer) ? compensationFault(answer.compensation, claim.maxCompensateRation, t) : undefined;
}

/** An answer changes neither way nor place: the record's own, as the line's lists have it. */
export function returnPlace(
  { returnWay, address }: Claim,
  { warehouseList, store }: Pick<RefundInfo, "warehouseList" | "store">,
): NegotiationConfirmation["refundAddr"] {
  const toWarehouse = returnWay === "EXPR_WAREHOUSE";
  const places = toWarehouse ? warehouseList : store;
  const named = places.find(({ displayName }) => displayName === address.displayName);
  const main = toWarehouse ? mainWarehouse({ warehouseList }) : undefined;
  const only = places.length === 1 ? places[0] : undefined;
  return named ?? main ?? only ?? {};
}
