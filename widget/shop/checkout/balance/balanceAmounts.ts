/** What is left to pay of a pre-sale order, as both of its screens write it. */
import type { TempOrderPrice } from "../../../records/checkout";
import { formatMoney, kopecks } from "../../../script/formats";
import type { AmountRow } from "../amounts";

/** These screens name the currency first. */
export const money = (amount: number | string): string => formatMoney(amount, { side: "before" });

/** Not `account`: whether that still holds the deposit depends on the way of delivery. */
export function leftToPay(...prices: TempOrderPrice[]): number {
  const left = ({ total, freight, deposit, discount }: TempOrderPrice) =>
    kopecks(total) + kopecks(freight) - kopecks(deposit) - kopecks(discount);
  return prices.reduce((sum, price) => sum + left(price), 0) / 100;
}

interface BalanceSums {
  goods: { label: string; amount: number };
  toPay: number;
  minus?: string;
  /** A discount of nothing has its row too. */
  everyRow?: boolean;
}

export function balanceRows(
  { discount, freight }: TempOrderPrice,
  t: Record<"discount" | "freight" | "total_order", string>,
  { goods, toPay, minus = "－", everyRow }: BalanceSums,
): AmountRow[] {
  return [
    { label: goods.label, amount: money(goods.amount) },
    ...(everyRow || kopecks(discount) !== 0 ? [{ label: t.discount, amount: minus + money(discount) }] : []),
    { label: t.freight, amount: money(freight) },
    { label: t.total_order, amount: money(toPay) },
  ];
}
