import type { TempOrderPrice } from "../../records/checkout";
import { type AmountTexts, amountRows } from "./amounts";

/** What the order costs, down to what is to pay. */
export function Amounts({ price, t }: { price: TempOrderPrice; t: AmountTexts }) {
  const rows = amountRows(price, t);
  return (
    <dl class="sums">
      {rows.map(({ label, amount }, at) => {
        const last = at === rows.length - 1 ? "total" : undefined;
        return [
          <dt key={label} class={last}>
            {label}
          </dt>,
          <dd key={`${label}=`} class={last}>
            {amount}
          </dd>,
        ];
      })}
    </dl>
  );
}
