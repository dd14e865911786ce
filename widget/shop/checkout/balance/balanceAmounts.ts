/**
 * The balance of a pre-sale order: what is left to pay after the deposit. For the balance checkout and an order's page.
 */
import type { TempOrderPrice } from "../../../records/checkout";
import { formatMoney, kopecks } from "../../../script/formats";
import type { AmountRow } from "../amounts";

/** The balance screens write the currency before the amount. */
export const money = (amount: number | string): string => formatMoney(amount, { side: "before" });

/** The back end's `account` can't be used: it includes the deposit for courier orders, but not for the others. */
export function leftToPay(...prices: TempOrderPrice[]): number {
  const left = ({ total, freight, deposit, discount }: TempOrderPrice) =>
    kopecks(total) + kopecks(freight) - kopecks(deposit) - kopecks(discount);
  return prices.reduce((sum, price) => sum + left(price), 0) / 100;
}

interface BalanceSums {
  goods: { label: string; amount: number };
  toPay: number;
  minus?: string;
  /** Shows the discount row even when the discount is zero. */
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
