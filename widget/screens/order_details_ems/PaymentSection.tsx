/*
 * Offers online payment and cash, each of them free, chosen or off. A tap goes to `choosePayment`,
 * and the choice shown follows `payMethod`.
 */
import type { PayMethod } from "../../records/checkout";
import { t as own } from "../../script/texts/fixed/checkout";
import { Choice } from "../../ui/fields/Choice";
import { choosePayment, payMethod, prepaidOnly } from "./delivery";
import { pointChosen } from "./homeAddress";
import { places } from "./marks";

const methods: [PayMethod, string][] = [
  ["online", own.pay_online],
  ["cash", own.pay_cash],
];

export function PaymentSection() {
  function state(method: PayMethod) {
    // Tested before the chosen method: while a point is still missing, `payMethod` can be "cash",
    // which would otherwise show as chosen.
    if (method === "cash" && pointChosen.value) return "off";
    if (method === payMethod.value) return "chosen";
    // Cash that is still the current method was caught above, so it stays chosen until the switch
    // to online is through.
    return method === "cash" && prepaidOnly.value ? "off" : "free";
  }
  return (
    <section class="card" id={places.payment} tabIndex={-1}>
      <h2 class="heading" id="payment">
        {own.payment_method}
      </h2>
      <div role="radiogroup" aria-labelledby="payment">
        {methods.map(([method, text]) => (
          <Choice key={method} state={state(method)} onChoose={() => choosePayment(method)}>
            {text}
          </Choice>
        ))}
      </div>
      {prepaidOnly.value && !pointChosen.value && <p class="wrong">{own.prepaid_only}</p>}
    </section>
  );
}
