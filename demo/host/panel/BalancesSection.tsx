/*
 * Offers the balances in world that ownBalances picks out, to be paid one by one or all together.
 * Both kinds of button hand a list to payBalances, and what it returns goes into trouble, which
 * the panel shows as an alert.
 */
import type { DueBalance } from "../../panel";
import { ownBalances, payBalances } from "../balances";
import { Section } from "./Section";
import { trouble, world } from "./world";

/**
 * The result replaces the last message in either case, so a payment that returns nothing also
 * takes an old alert away.
 */
async function open(due: DueBalance[]): Promise<void> {
  trouble.value = await payBalances(due);
}

/** The balance checkout, for the pre-sale orders of the signed-in customer that wait for it. */
export function BalancesSection() {
  // Until world has arrived the list is empty, and the section is left out altogether.
  const due = ownBalances(world.value?.balances ?? []);
  if (due.length === 0) return null;
  return (
    <Section title="Pre-sale balances">
      <ul class="list" aria-label="Balances due">
        {due.map((balance) => (
          <li key={balance.orderId}>
            <span>
              {balance.name}
              <small>
                order {balance.orderId}, {balance.goods.distribution}
              </small>
            </span>
            <button type="button" onClick={() => open([balance])}>
              Pay the balance
            </button>
          </li>
        ))}
      </ul>
      {due.length > 1 && (
        <div class="buttons">
          <button type="button" onClick={() => open(due)}>
            Pay all together
          </button>
        </div>
      )}
    </Section>
  );
}
