import type { PayMethod } from "../../records/checkout";
import { t as own } from "../../script/texts/fixed/checkout";
import { Choice } from "../../ui/Choice";
import { choosePayment, payMethod, prepaidOnly } from "./delivery";
import { places } from "./marks";

const methods: [PayMethod, string][] = [
  ["online", own.pay_online],
  ["cash", own.pay_cash],
];

export function PaymentSection() {
  const off = (method: PayMethod) => method === "cash" && prepaidOnly.value;
  return (
    <section class="card" id={places.payment} tabIndex={-1}>
      <h2 class="heading" id="payment">
        {own.payment_method}
      </h2>
      <div role="radiogroup" aria-labelledby="payment">
        {methods.map(([method, text]) => (
          <Choice
            key={method}
            state={method === payMethod.value ? "chosen" : off(method) ? "off" : "free"}
            onChoose={() => choosePayment(method)}
          >
            {text}
          </Choice>
        ))}
      </div>
      {prepaidOnly.value && <p class="wrong">{own.prepaid_only}</p>}
    </section>
  );
}
