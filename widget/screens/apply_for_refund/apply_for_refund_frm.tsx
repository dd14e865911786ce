/** The money back for a paid line that has not been shipped. */

import { render } from "preact";
import type { RefundInfo } from "../../records/aftersales";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { amountText } from "../../script/formats";
import { t as applications } from "../../script/texts/ru_RU/after_sales";
import { t } from "../../script/texts/ru_RU/apply_for_refund";
import { ClaimedLine } from "../../shop/aftersales/ClaimedLine";
import { lineRefund, showRefund } from "../../shop/aftersales/forms/lineRefund";
import { RefundAmount } from "../../shop/aftersales/forms/RefundAmount";
import { RefundForm } from "../../shop/aftersales/forms/RefundForm";
import { readReasons } from "../../shop/aftersales/reasons";
import { readRefundInfo } from "../../shop/aftersales/refundInfo";
import { Loaded } from "../../ui/loading/Loaded";
import { reading } from "../../ui/loading/reading";

/**
 * The detail id drives both readings, while the order number waits in `params` for the form.
 */
const params = app.params("apply_for_refund_win");
const detailId = params.refundApply_detailId;
const reasons = reading(() => readReasons("unshipped", detailId));
/**
 * The total must be a number before the form is drawn, since the refund is that total or a sum
 * made from it, and NaN would carry through either way.
 */
const line = reading(() => readRefundInfo(detailId, ({ orderInfo }) => !Number.isNaN(orderInfo.totalFee)), {
  along: reasons,
});

/** This group's own word of success says that the money has been paid. */
const recordTexts = { refundType: t.only_refund, refundStatusInfo: applications.Refund_application_successfully };

/**
 * Works out the sum once and uses it both for the amount on the screen and for the request, so the
 * two cannot differ.
 */
function Application({ remaining, freight, paytime, orderInfo }: RefundInfo) {
  const { totalFee, unitPrice } = orderInfo;
  // The order's last line takes the delivery fee along.
  const last = remaining === 1;
  // With a total of 100 and freight of 10, `remaining` at 1 gives `amountText(110)`; at 2 it gives
  // "100", and the delivery fee stays out of the refund.
  const refundMoney = last ? amountText(totalFee + freight) : String(totalFee);
  // The no-break space keeps the figure and the currency on one line. A missing unit price leaves
  // the text blank, as the reading tests only the total.
  const price = Number.isNaN(unitPrice) ? "" : `${unitPrice}\u00a0${t.money}`;
  // The note about delivery needs both conditions: without `last` the fee is not in the amount,
  // and with freight at 0 there is nothing to mention. This form has no compensation field, so
  // `compensateMoney` goes out as "".
  return (
    <>
      <ClaimedLine line={orderInfo} price={price} paidAt={paytime.paymentTime} t={t} />
      <RefundForm
        reasons={reasons}
        t={t}
        reasonLabel={t.refund_reason}
        amounts={() => (
          <RefundAmount
            label={t.refund_money}
            amount={refundMoney}
            note={last && freight > 0 && t.delivery_fee_include}
          />
        )}
        comment={{ label: t.refund_instruct, placeholder: t.input_refund_instruct, max: 2000, letters: t.letter }}
        submit={t.submit_aply}
        line={{ orderId: params.refundApply_orderNum, detailId }}
        write={(grounds) => ({
          to: api.refundNotDeliver,
          body: lineRefund(params, grounds, { compensateMoney: "", refundMoney }),
        })}
        done={(filed) => showRefund(params, filed, recordTexts)}
      />
    </>
  );
}

// `Application` is drawn only with a record in hand, so it can work out the sums without testing
// for a missing one.
render(
  <main>
    <Loaded from={line}>{(info) => <Application {...info} />}</Loaded>
  </main>,
  document.body,
);
