/** Goods in the deposit phase of their pre-sale are ordered for the deposit alone. */
import type { Goods, Price } from "../price";
import type { Presale, World } from "../world";

/** The pre-sale that takes deposits for all of these lines now. */
export const depositSale = (world: World, lines: Goods["lines"], now: number): Presale | undefined =>
  world.presales.find(
    ({ warmToAt, depositToAt, prices }) =>
      warmToAt < now && now < depositToAt && lines.every(({ sku }) => sku in prices),
  );

/** Promotions, coupon and delivery are settled with the balance. */
export function depositPrice({ prices }: Presale, lines: Goods["lines"]): Price {
  const sums = (of: "price" | "deposit") => lines.map(({ sku, quantity }) => (prices[sku]?.[of] ?? 0) * quantity);
  const total = (of: "price" | "deposit") => sums(of).reduce((all, sum) => all + sum, 0);
  const deposit = total("deposit");
  return {
    lines: sums("deposit").map((sum) => ({ sum, reduction: 0 })),
    promotions: [],
    total: deposit,
    discount: 0,
    additional: 0,
    freight: 0,
    deposit,
    rest: total("price") - deposit,
    account: deposit,
  };
}
