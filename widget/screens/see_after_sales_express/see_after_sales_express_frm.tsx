/** The record of a return: what was applied for, how the goods go back, and the answer to the shop's proposal. */

import { render } from "preact";
import { useMemo } from "preact/hooks";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/see_after_sales_express";
import { Amount } from "../../shop/aftersales/Amount";
import { PayeeSummary, RefundMethodRow } from "../../shop/aftersales/PayeeSummary";
import { AfterSalesRecord, Deadline } from "../../shop/aftersales/record/AfterSalesRecord";
import { AnswerForm } from "../../shop/aftersales/record/answer/answerForm";
import { NegotiationForm } from "../../shop/aftersales/record/answer/NegotiationForm";
import { Compensation, Filing, Proofs } from "../../shop/aftersales/record/ClaimFacts";
import { cancelApplication } from "../../shop/aftersales/record/cancelApplication";
import type { Claim } from "../../shop/aftersales/record/claim";
import { returnOffers } from "../../shop/aftersales/record/offers";
import { RecordButtons } from "../../shop/aftersales/record/RecordButtons";
import { claimReading } from "../../shop/aftersales/record/recordReading";
import { TrackingForm, trackingForm } from "../../shop/aftersales/record/TrackingForm";
import { Fact, Facts } from "../../ui/Facts";
import { CourierInstructions, callCourier } from "./Courier";

/**
 * `id` names the claim for reading, withdrawing, tracking and answering alike. `returnSuccessInfo`
 * is a message that comes with the window's parameters and is toasted at the start.
 */
const { id, returnSuccessInfo } = app.params("see_after_sales_express_win");

/**
 * One reading serves the whole page: AfterSalesRecord draws it, and the three writes (withdrawal,
 * tracking number, answer) end by reading it again through `afterwards`.
 */
const record = claimReading(id);

/** What follows a write; `news` tells of its success. */
const afterwards = (news: string) => ({
  // The fresh read is what moves the page on: the status it brings decides whether Proposal or
  // Return is drawn.
  done() {
    app.toast(news);
    record.read();
  },
  catchUp: record.catchUp,
});

const withdraw = () => cancelApplication(id, afterwards(t.cancel_apply_success));
const back = { text: t.back, act: () => app.open("chargeback_list_win", {}) };
const date = "DD.MM.YYYY";

/**
 * Takes no claim, only values of this module, so Return can build the form once and keep it while
 * the claim is read again.
 */
const newTrackingForm = () =>
  trackingForm({
    id,
    codeType: "RF",
    carriers: [t.DPD, t.ruPost, t.pickpoint],
    t,
    ...afterwards(t.submit_express_info_success),
  });

const Application = ({ claim }: { claim: Claim }) => (
  <section class="card">
    <Facts>
      <Filing claim={claim} t={t} pattern={date} />
      <Fact label={t.return_reason}>{claim.reason}</Fact>
      <RefundMethodRow record={claim} t={t} />
      <Fact label={t.return_num}>{claim.returnQuantity}</Fact>
      <Amount label={t.return_money} of={claim.refundAmount} />
      <Compensation claim={claim} kind="return" label={t.compensation_amount} />
      <Fact label={t.return_instruct}>{claim.refundDesc}</Fact>
      <PayeeSummary record={claim} kind="return" t={t} />
      <Proofs paths={claim.paths} t={t} />
    </Facts>
  </section>
);

/**
 * Draws a claim that isn't waiting for the customer's answer. What can be done is decided by
 * returnOffers; this only turns its answers into sections and buttons, so a rule about who may
 * cancel or call a courier belongs there.
 */
function Return({ claim }: { claim: Claim }) {
  const { tracking, courier, courierInstructions, ...offers } = returnOffers(claim);
  // The empty list keeps one form for as long as Return stays on the page. A reading that brings a
  // new claim object therefore doesn't replace a half filled tracking form.
  const form = useMemo(newTrackingForm, []);
  return (
    <>
      <Application claim={claim} />
      {courierInstructions && <CourierInstructions cost={courierInstructions} />}
      {tracking === "form" && (
        <section class="card">
          <TrackingForm form={form} />
        </section>
      )}
      {tracking === "stored" && (
        <section class="card">
          <Facts>
            <Fact label={t.logistics_company}>{claim.logisticsCompanies}</Fact>
            <Fact label={t.express_num}>{claim.logisticsNumber}</Fact>
          </Facts>
        </section>
      )}
      <RecordButtons
        of={[
          tracking === "form" && { text: t.submit_express_info, act: form.submit, main: true },
          courier && { text: t.call_the_courier, act: () => callCourier(courier, claim.orderId) },
          offers.cancel && { text: t.cancel_apply, act: withdraw },
          offers.back && back,
        ]}
      />
    </>
  );
}

const labels = { reason: t.return_reason, amount: t.return_money, comment: t.return_instruct };

/**
 * Typed by the claim's own `returnWay`, so a way added there won't compile until it gets a text
 * here.
 */
const ways: Record<Claim["returnWay"], string> = {
  EXPR_WAREHOUSE: t.express_return_main_warehouse,
  EXPR_STORE: t.express_return_shop,
  SELF_STORE: t.Self_delivered_store,
  "": "",
};

/**
 * Takes the place of Return while the status is BUYER_UNCONFIRMED. It has no button to withdraw,
 * only the way back and the sending of the answer.
 */
function Proposal({ claim }: { claim: Claim }) {
  // Unlike the tracking form, this one is built from the claim, so a new claim object brings a new
  // form and the old one is dropped with its state. Without the memo each render would start the
  // answer afresh.
  const form = useMemo(
    () => new AnswerForm({ kind: "return", id, claim, t, ...afterwards(t.submit_consultation_info_success) }),
    [claim],
  );
  // The submit button calls the form through an arrow, because a class method passed on bare would
  // lose its `this`. The way of return is listed unless `distribution` is EXPRESS.
  return (
    <>
      <section class="card">
        <Facts>
          <Filing claim={claim} t={t} pattern={date} />
        </Facts>
      </section>
      <NegotiationForm form={form} labels={labels} t={t} />
      {claim.distribution !== "EXPRESS" && (
        <section class="card">
          <Facts>
            <Fact label={t.back_way}>{ways[claim.returnWay]}</Fact>
          </Facts>
        </section>
      )}
      <RecordButtons of={[back, { text: t.submit_consultation_info, act: () => form.submit(), main: true }]} />
    </>
  );
}

function deadline(claim: Claim) {
  // The same status test picks Proposal or Return in the render below; the two have to change
  // together, or the advice won't fit what is on the page.
  const advice = claim.refundStatus === "BUYER_UNCONFIRMED" ? t.consultation_info_msg : t.send_store_msg;
  // Without a deadline in the offers the result is falsy and no Deadline is made.
  return returnOffers(claim).deadline && <Deadline label={t.expire_date} at={claim.timeOut} advice={advice} />;
}

// Runs once as the page loads, so later readings don't repeat the message.
if (returnSuccessInfo) app.toast(returnSuccessInfo);
// The child is a function that gets the claim. When a new reading changes the status from
// BUYER_UNCONFIRMED, Proposal is unmounted and Return mounted in its place with a tracking form of
// its own.
render(
  <AfterSalesRecord record={record} t={t} deadline={deadline}>
    {(claim) => (claim.refundStatus === "BUYER_UNCONFIRMED" ? <Proposal claim={claim} /> : <Return claim={claim} />)}
  </AfterSalesRecord>,
  document.body,
);
