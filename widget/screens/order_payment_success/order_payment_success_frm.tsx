/*
 * Draws the success screen with the sum and the order number, either from the page's parameters or
 * from what is stored in app.shared. The parameters are read once, when the page loads.
 */
import { render } from "preact";
import { app } from "../../script/app";
import { formatMoney } from "../../script/formats";
import { t as own } from "../../script/texts/fixed/checkout";
import { t } from "../../script/texts/ru_RU/order_payment_success";
import { PaymentResult, waysOn } from "../../shop/payment/PaymentResult";

const params = app.params("order_payment_success_win");

function success() {
  // Who opens the page with an order means that one, whatever was paid last.
  const paid =
    params.orderId === undefined
      ? { fee: app.shared.get("fee"), order: app.shared.get("newOrderId") }
      : { fee: params.Fee, order: params.newOrderId };
  return (
    <>
      <h2>{t.thank_buy}</h2>
      {paid.fee !== undefined && (
        <p>
          {t.successful_payment} <b class="sum">{formatMoney(paid.fee)}</b>
        </p>
      )}
      {paid.order && (
        <p>
          {own.orders} <b>{paid.order}</b>
        </p>
      )}
    </>
  );
}

render(
  <PaymentResult sign="done" actions={waysOn}>
    {success}
  </PaymentResult>,
  document.body,
);
