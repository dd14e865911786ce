import type { TempOrderPrice } from "../../records/checkout";
import { formatMoney, kopecks } from "../../script/formats";

export interface AmountTexts {
  goods_amount: string;
  discount: string;
  additional_discount: string;
  freight: string;
  total_order: string;
}

export interface AmountRow {
  label: string;
  amount: string;
}

/** What an order costs, from the goods down to what is to pay; reductions of nothing are left out. */
export function amountRows(price: TempOrderPrice, t: AmountTexts, minus = "－"): AmountRow[] {
  const row = (label: string, amount: number) => ({ label, amount: formatMoney(amount) });
  const reduction = (label: string, amount: number) =>
    kopecks(amount || 0) === 0 ? [] : [{ label, amount: `${minus}${formatMoney(amount)}` }];
  return [
    row(t.goods_amount, price.total),
    ...reduction(t.discount, price.discount),
    ...reduction(t.additional_discount, price.additionalDiscount),
    row(t.freight, price.freight),
    row(t.total_order, price.account),
  ];
}
