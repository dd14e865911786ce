import { render } from "preact";
import { app } from "../../script/app";
import { t } from "../../script/texts/fixed/cashOrder";
import { t as own } from "../../script/texts/fixed/checkout";
import { PaymentResult, waysOn } from "../../shop/payment/PaymentResult";

render(
  <PaymentResult sign="done" actions={waysOn}>
    {() => (
      <>
        <h2>{t.thanks}</h2>
        <p>{t.pay_on_delivery}</p>
        <p>
          {own.orders} <b>{app.shared.get("newOrderId")}</b>
        </p>
      </>
    )}
  </PaymentResult>,
  document.body,
);
