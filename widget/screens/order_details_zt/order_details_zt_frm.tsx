/*
 * Draws the confirmation page of an order collected in a store: a fixed online payment, the store
 * and the form for the person collecting. `order` is the shared state that the page draws from,
 * and `readAnew` fills it. The main button only confirms the person, while placing the order goes
 * through `place`.
 */
import { render } from "preact";
import { t as own } from "../../script/texts/fixed/checkout";
import { t } from "../../script/texts/ru_RU/order_details_zt";
import { amountRows } from "../../shop/checkout/amounts";
import { direct, order } from "../../shop/checkout/confirmation/confirmation";
import { PickupStore } from "../../shop/checkout/confirmation/PickupStore";
import { PurchaseConfirmation } from "../../shop/checkout/confirmation/PurchaseConfirmation";
import { confirmPerson, fields, saveOnLeave, showPerson } from "../../shop/checkout/person/collector";
import { PersonForm } from "../../shop/checkout/person/PersonForm";
import { partOf } from "../../shop/checkout/tempOrders/readOrders";
import { Choice } from "../../ui/fields/Choice";
import { place, readAnew } from "./place";

/** An order that is collected in a store can only be paid online. */
const Payment = () => (
  <section class="card">
    <h2 class="heading" id="payment">
      {own.payment_method}
    </h2>
    <div role="radiogroup" aria-labelledby="payment">
      <Choice state="chosen" onChoose={() => {}}>
        {own.pay_online}
      </Choice>
    </div>
  </section>
);

/**
 * Draws nothing before the order has come, or when it is not a pick-up.
 */
function Collection() {
  const shown = order.value;
  if (shown?.distribution !== "PICKUP") return null;
  // The person is saved on leaving the form only where `direct` holds; otherwise the form gets no
  // such handler.
  return (
    <>
      <PickupStore part={partOf(shown)} />
      <PersonForm fields={fields} t={t} onLeave={direct ? saveOnLeave : undefined} />
    </>
  );
}

showPerson();
// `readAnew` is used instead of a bare `stored.read`, because it also stores online payment where
// `direct` holds.
if (!order.peek()) readAnew();

render(
  <PurchaseConfirmation
    t={t}
    amounts={({ price }) => amountRows(price, t, " - ")}
    done={{ text: t.comfirm, onTap: confirmPerson }}
    onLoad={readAnew}
    onPlace={place}
  >
    <Payment />
    <Collection />
  </PurchaseConfirmation>,
  document.body,
);
