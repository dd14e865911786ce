import { render } from "preact";
import { app } from "../../script/app";
import { t as own } from "../../script/texts/fixed/checkout";
import { t } from "../../script/texts/ru_RU/order_payment_success";
import { PaymentResult, waysOn } from "../../shop/payment/PaymentResult";

render(
  <PaymentResult sign="done" actions={waysOn}>
    <h2>{t.thank_buy}</h2>
    <p>
      {own.orders} <b>{app.shared.get("newOrderId")}</b>
    </p>
  </PaymentResult>,
  document.body,
);
