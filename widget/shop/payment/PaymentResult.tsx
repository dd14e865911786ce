import { signal } from "@preact/signals";
import type { ComponentChildren } from "preact";
import { belongingsSorted } from "../../script/customer/pageOwner";
import { t } from "../../script/texts/ru_RU/order_payment_success";
import { GreyLines } from "../../ui/loading/GreyLines";
import { goRoot, openOrders } from "./openOrders";
import "./result.css";

interface PaymentResultProps {
  /** How it ended, as a sign. */
  sign: "done" | "failed";
  /** Drawn once the order's stored values can be read. */
  children: () => ComponentChildren;
  /** What the customer can do now, the main thing first. */
  actions: { text: string; onAct: () => void }[];
}

const sorted = signal(false);
belongingsSorted().then(() => {
  sorted.value = true;
});

/** How the payment ended, and the ways on. */
export function PaymentResult({ sign, children, actions }: PaymentResultProps) {
  return (
    <main class="payment-result">
      <div class={`sign ${sign}`} aria-hidden="true" />
      {sorted.value ? children() : <GreyLines widths={[60, 40]} />}
      <div class="ways-on">
        {actions.map(({ text, onAct }, at) => (
          <button key={text} type="button" class={at === 0 ? "button" : "button second"} onClick={onAct}>
            {text}
          </button>
        ))}
      </div>
    </main>
  );
}

/** After an order that came through: on with shopping, or to the order. */
export const waysOn: PaymentResultProps["actions"] = [
  { text: t.continue_shopping, onAct: goRoot },
  { text: t.view_order, onAct: openOrders },
];
