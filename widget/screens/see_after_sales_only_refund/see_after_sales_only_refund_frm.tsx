/** The record of a refund without a return; while the shop waits for an answer to its proposal, the form for that. */

import { render } from "preact";
import { useMemo } from "preact/hooks";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/see_after_sales_only_refund";
import { Amount } from "../../shop/aftersales/Amount";
import { PayeeSummary, RefundMethodRow } from "../../shop/aftersales/PayeeSummary";
import { AfterSalesRecord, Deadline } from "../../shop/aftersales/record/AfterSalesRecord";
import { AnswerForm } from "../../shop/aftersales/record/answer/answerForm";
import { NegotiationForm } from "../../shop/aftersales/record/answer/NegotiationForm";
import { Compensation, dateAndTime, Filing, Proofs } from "../../shop/aftersales/record/ClaimFacts";
import { cancelApplication } from "../../shop/aftersales/record/cancelApplication";
import type { Claim } from "../../shop/aftersales/record/claim";
import { deadlineLabel } from "../../shop/aftersales/record/deadlineLabel";
import { refundOffers } from "../../shop/aftersales/record/offers";
import { RecordButtons } from "../../shop/aftersales/record/RecordButtons";
import { claimReading } from "../../shop/aftersales/record/recordReading";
import { Fact, Facts } from "../../ui/Facts";

const { id, refundSuccessInfo } = app.params("see_after_sales_only_refund_win");

/**
 * Both the answer and the cancellation end by reading this again, which redraws the page.
 */
const record = claimReading(id);
const { catchUp } = record;
/**
 * Tells refundOffers that an answer has been sent from this page. It lives in the module and not
 * in a component, so it outlasts new readings and the change from Proposal to Refund; nothing sets
 * it back while the page stands.
 */
let answered = false;

/**
 * The flag has to be set before the reading starts. It is a plain variable and redraws nothing by
 * itself, so it takes effect with the render that the reading brings.
 */
function afterAnswer(): void {
  answered = true;
  record.read();
}

function afterCancellation(): void {
  app.toast(t.cancel_apply_success);
  record.read();
}

/**
 * Refund and Proposal share this button, and each shows it only if refundOffers allows cancelling.
 */
const cancel = { text: t.cancel_apply, act: () => cancelApplication(id, { done: afterCancellation, catchUp }) };
const back = { text: t.back, act: () => app.open("chargeback_list_win", {}) };

/**
 * The offers are worked out at each render from the claim and `answered` together, so the buttons
 * follow both.
 */
function Refund({ claim }: { claim: Claim }) {
  const offers = refundOffers(claim, answered);
  return (
    <>
      <section class="card">
        <Facts>
          <Filing claim={claim} t={t} pattern={dateAndTime} />
          <RefundMethodRow record={claim} t={t} />
          <PayeeSummary record={claim} kind="refund" t={t} />
          <Fact label={t.refund_reason}>{claim.reason}</Fact>
          <Amount label={t.refund_money} of={claim.refundAmount} />
          <Compensation claim={claim} kind="refund" label={t.compensation_amount} />
          <Fact label={t.refund_instruct}>{claim.refundDesc}</Fact>
          <Proofs paths={claim.paths} t={t} />
        </Facts>
      </section>
      <RecordButtons of={[offers.cancel && cancel, offers.back && back]} />
    </>
  );
}

const labels = { reason: t.refund_reason, amount: t.refund_money, comment: t.refund_instruct };

/**
 * The customer's answer to the shop's proposal. In contrast to the record of a return, the claim
 * can be cancelled from here too, if the offers say so.
 */
function Proposal({ claim }: { claim: Claim }) {
  // A form belongs to one claim object: it is kept across renders and made anew when a reading
  // brings another claim.
  const form = useMemo(() => new AnswerForm({ kind: "refund", id, claim, t, done: afterAnswer, catchUp }), [claim]);
  const send = { text: t.submit_consultation_info, act: () => form.submit(), main: true };
  return (
    <>
      <section class="card">
        <Facts>
          <Filing claim={claim} t={t} pattern={dateAndTime} />
          <Fact label={t.EMAIL}>{claim.email}</Fact>
        </Facts>
      </section>
      <NegotiationForm form={form} labels={labels} t={t} />
      <RecordButtons of={[back, send, refundOffers(claim, answered).cancel && cancel]} />
    </>
  );
}

/**
 * Falsy when the offers hold no deadline, and then no Deadline is made. The label isn't fixed:
 * deadlineLabel picks it from `timeOut`, with the usual text passed in.
 */
const deadline = (claim: Claim) =>
  refundOffers(claim, answered).deadline && (
    <Deadline label={deadlineLabel(claim.timeOut, t.expire_date)} at={claim.timeOut} advice={t.consultation_info_msg} />
  );

if (refundSuccessInfo) app.toast(refundSuccessInfo);
// The status alone chooses the view, so a reading after an answer can replace the form with the
// plain record.
render(
  <AfterSalesRecord record={record} t={t} deadline={deadline}>
    {(claim) => (claim.refundStatus === "BUYER_UNCONFIRMED" ? <Proposal claim={claim} /> : <Refund claim={claim} />)}
  </AfterSalesRecord>,
  document.body,
);
