/** The cancellation of an order that was to be paid at the door. */
import { render } from "preact";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { formatDate } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/see_cancel_order";
import { CancellationRecord } from "../../shop/aftersales/forms/CancellationRecord";
import { CancelledOrder } from "../../shop/aftersales/forms/cancellation";
import { readRecord } from "../../shop/aftersales/readRecord";
import { claimOfLine } from "../../shop/aftersales/record/loadClaim";
import { Fact, Facts } from "../../ui/Facts";
import { reading } from "../../ui/loading/reading";

/**
 * This names a line of an order, not a refund, so the claim has to be looked up before its record
 * can be read.
 */
const { detailId } = app.params("see_cancel_order_win");
/**
 * The six fields the page draws, each with an empty value of its type; a field added to the render
 * below has to be added here too.
 */
const blank = { orderId: "", creationTime: 0, refundId: "", reason: "", refundDesc: "", payMethod: "" };

/**
 * Two requests in a row: the second needs the id that the first one finds, so they can't run side
 * by side.
 */
const record = reading(async () => {
  const id = await claimOfLine(detailId);
  // A line without a claim gives undefined, and no detail is asked for.
  return id ? readRecord(api.refundSingleDetail, id, blank) : undefined;
});

// The status text stands only for the payment method `cash`. With another method the expression is
// `false`, which Preact draws as nothing, so the row's value stays empty.
render(
  <CancellationRecord from={record} t={t}>
    {({ orderId, creationTime, refundId, reason, refundDesc, payMethod }) => (
      <>
        <CancelledOrder orderId={orderId} orderDate={creationTime} t={t} />
        <section class="card">
          <Facts>
            <Fact label={t.redund_status}>
              <b>{payMethod === "cash" && t.Pending_for_cancel}</b>
            </Fact>
            <Fact label={t.redund_no}>{refundId}</Fact>
            <Fact label={t.date_and_time}>{formatDate(creationTime, "DD.MM.YYYY HH:mm:ss")}</Fact>
            <Fact label={t.reason_for_refund}>{reason}</Fact>
            <Fact label={t.comment}>{refundDesc}</Fact>
          </Facts>
        </section>
      </>
    )}
  </CancellationRecord>,
  document.body,
);
