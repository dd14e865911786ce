/*
 * Tells the customer that an order to be paid on delivery was placed. The order number comes from
 * the shared newOrderId, and its line is left out when that is empty.
 */
import { render } from "preact";
import { app } from "../../script/app";
import { t } from "../../script/texts/fixed/cashOrder";
import { t as own } from "../../script/texts/fixed/checkout";
import { PaymentResult, waysOn } from "../../shop/payment/PaymentResult";

function placed() {
  const order = app.shared.get("newOrderId");
  return (
    <>
      <h2>{t.thanks}</h2>
      <p>{t.pay_on_delivery}</p>
      {order && (
        <p>
          {own.orders} <b>{order}</b>
        </p>
      )}
    </>
  );
}

render(
  <PaymentResult sign="done" actions={waysOn}>
    {placed}
  </PaymentResult>,
  document.body,
);
