/** The deposit back for a pre-sale line that will not be bought; some reasons bring a compensation. */
import { signal } from "@preact/signals";
import { render } from "preact";
import type { AfterSalesReason, RefundInfo } from "../../records/aftersales";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { amountText } from "../../script/formats";
import { t as fixed } from "../../script/texts/fixed/returns";
import { t } from "../../script/texts/ru_RU/apply_for_deposit";
import { ClaimedLine } from "../../shop/aftersales/ClaimedLine";
import { lineRefund, showRefund } from "../../shop/aftersales/forms/lineRefund";
import { RefundAmount } from "../../shop/aftersales/forms/RefundAmount";
import { type Grounds, RefundForm } from "../../shop/aftersales/forms/RefundForm";
import { onlyNumber } from "../../shop/aftersales/numberInput";
import { readReasons } from "../../shop/aftersales/reasons";
import { readRefundInfo } from "../../shop/aftersales/refundInfo";
import { FloatingInput } from "../../ui/fields/FloatingInput";
import { Loaded } from "../../ui/loading/Loaded";
import { reading } from "../../ui/loading/reading";

/**
 * The window's opening parameters serve three uses: the detail id for both readings, the order
 * number for the form, and the whole object for `lineRefund` and `showRefund`.
 */
const params = app.params("apply_for_deposit_win");
const detailId = params.refundApply_detailId;
/**
 * The id comes from the parameters, so the reasons need not wait for the line. The same reading
 * goes to `along` below and to the form.
 */
const reasons = reading(() => readReasons("unshipped", detailId));
/**
 * The test holds only for a line whose deposit is a number. `Application` turns that figure into
 * text with `String`, which would put "NaN" on the screen and into the request.
 */
const line = reading(() => readRefundInfo(detailId, ({ orderInfo }) => !Number.isNaN(orderInfo.depositAmount)), {
  along: reasons,
});

/** What was typed outlives a reason without compensation, but is not sent with one. */
const compensation = signal("");
/**
 * Only "Y" counts. Before a reason is chosen the optional chaining gives undefined, so the answer
 * is false and no field is shown.
 */
const compensates = (reason: AfterSalesReason | undefined) => reason?.relatedcomp === "Y";

function Compensation({ most }: { most: number }) {
  // An empty field is left alone, because `Number("")` is 0 and would turn into an amount nobody
  // typed. Otherwise the figure is capped and rewritten: with `most` at 50, "80" brings the toast
  // and becomes `amountText(50)`, while "20" becomes `amountText(20)` without a word.
  const leave = (typed: string) => {
    if (!typed) return;
    if (Number(typed) > most) app.toast(t.compensation_amount_bigger_than_max);
    compensation.value = amountText(Math.min(Number(typed), most));
  };
  return (
    <FloatingInput
      label={t.compensation_amount}
      placeholder={t.input_compensation_amount}
      required
      value={compensation.value}
      filter={onlyNumber}
      onInput={(typed) => {
        // The text is kept as typed, so until the field is left it can stand above `most`. That is
        // why `check` compares it again.
        compensation.value = typed;
      }}
      onLeave={leave}
      field={{ inputMode: "decimal", autocomplete: "off" }}
    />
  );
}

function Application({ maxCompensateRation: most, paytime, orderInfo }: RefundInfo) {
  const refundMoney = String(orderInfo.depositAmount);
  // The reading vouches for the deposit alone, so the unit price can still be NaN here. It is then
  // left blank and the line is shown all the same.
  const price = Number.isNaN(orderInfo.unitPrice) ? "" : `${t.money}${orderInfo.unitPrice}`;

  // Gives the message that stops the sending, or undefined when nothing is wrong. The reason is
  // tested first, so an amount left over from an earlier reason cannot block one without
  // compensation. An amount equal to `most` passes.
  function check(reason: AfterSalesReason): string | undefined {
    if (!compensates(reason)) return undefined;
    if (!compensation.value) return t.input_compensation_amount;
    return Number(compensation.value) > most ? t.compensation_amount_can_not_bigger_than + amountText(most) : undefined;
  }

  // Uses the same `compensates` test as `check`, so the amount that was checked is the amount that
  // goes out. If "35" was typed and the final reason has no compensation, "" is sent in its place.
  function write(grounds: Grounds) {
    const compensateMoney = compensates(grounds.reason) ? compensation.value : "";
    return { to: api.refundDeposit, body: lineRefund(params, grounds, { compensateMoney, refundMoney }) };
  }

  // `amounts` is a function of the reason, so the compensation field comes and goes with the
  // choice. Its text lives in the signal outside the component and is there again when the field
  // returns.
  return (
    <>
      <ClaimedLine line={orderInfo} price={price} paidAt={paytime.depositPayDate} picture={561} t={t} />
      <RefundForm
        reasons={reasons}
        t={t}
        reasonLabel={t.refund_reason}
        amounts={(reason) => (
          <>
            <RefundAmount label={t.refund_money} amount={refundMoney} />
            {compensates(reason) && <Compensation most={most} />}
          </>
        )}
        comment={{
          label: t.refund_instruct,
          placeholder: t.input_refund_instruct,
          max: 200,
          letters: fixed.deposit_letters,
        }}
        submit={t.submit_aply}
        check={check}
        line={{ orderId: params.refundApply_orderNum, detailId }}
        write={write}
        done={(filed) =>
          showRefund(params, filed, { refundType: t.only_refund, refundStatusInfo: t.refund_apply_success })
        }
      />
    </>
  );
}

render(
  <main>
    <Loaded from={line}>{(info) => <Application {...info} />}</Loaded>
  </main>,
  document.body,
);
