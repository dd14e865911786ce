import type { AmountRow } from "./amounts";

/** What an order costs, down to what is to pay. */
export function Amounts({ rows }: { rows: AmountRow[] }) {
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
