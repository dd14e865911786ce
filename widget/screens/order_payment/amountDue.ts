import type { OrderAmountInfo } from "../../records/payments";
import { filled } from "../../script/backend/filled";
import { amountText, kopecks } from "../../script/formats";

export interface AmountDue {
  /** With two decimals. */
  account: string;
  /** Whether the goods must be found in stock first; those of a balance were set aside with the deposit. */
  stockCheck: boolean;
}

const blank: OrderAmountInfo = {
  account: Number.NaN,
  isDepositSale: "N",
  salePhase: "",
  deposit: Number.NaN,
  restAccount: Number.NaN,
  freight: 0,
  discount: 0,
};

const due = (sum: number, stockCheck: boolean): AmountDue | undefined =>
  Number.isNaN(sum) ? undefined : { account: amountText(sum / 100), stockCheck };

/** Nothing when the reply doesn't say what is to pay now. */
export function amountDue(sent: unknown): AmountDue | undefined {
  const { isDepositSale, salePhase, account, deposit, restAccount, freight, discount } = filled(blank, sent);
  if (isDepositSale !== "Y") return due(kopecks(account), true);
  if (salePhase === "FIRST_PHASE") return due(kopecks(deposit), true);
  if (salePhase === "SECOND_PHASE") return due(kopecks(restAccount) + kopecks(freight) - kopecks(discount), false);
  return undefined;
}
