/*
 * Draws the failure screen from what is stored in app.shared: the order number and, where there is
 * one, the deadline for paying. Its one action goes through leaveFailure with "reCheck", whereas
 * the window's way back uses "goRoot".
 */
import { render } from "preact";
import { app } from "../../script/app";
import { formatDate } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/order_payment_fail";
import { PaymentResult } from "../../shop/payment/PaymentResult";
import { leaveFailure } from "./leaveFailure";

function failure() {
  // The words for year, month and day come from the texts and stand within the pattern. An empty
  // result leaves out the whole reminder below.
  const deadline = formatDate(app.shared.get("deadLine"), `YYYY${t.year}M${t.month}D${t.day} HH:mm:ss`);
  return (
    <>
      <h2>{t.payment_fail}</h2>
      <p>
        {t.order_fail} <b>{app.shared.get("newOrderId")}</b>
      </p>
      {deadline && (
        <p class="deadline">
          {t.remind}
          {t.msg} <b>{deadline}</b>
          {t.afterTimeMsg}
        </p>
      )}
    </>
  );
}

render(
  <PaymentResult sign="failed" actions={[{ text: t.immediate_payment, onAct: () => leaveFailure("reCheck") }]}>
    {failure}
  </PaymentResult>,
  document.body,
);
