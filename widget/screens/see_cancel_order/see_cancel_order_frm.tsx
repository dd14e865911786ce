/** The cancellation of an order that was to be paid at the door. */
import { render } from "preact";
import { app } from "../../script/app";
import * as api from "../../script/endpoints";
import { formatDate } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/see_cancel_order";
import { CancellationRecord } from "../../shop/aftersales/forms/CancellationRecord";
import { CancelledOrder, Row } from "../../shop/aftersales/forms/cancellation";
import { readRecord } from "../../shop/aftersales/readRecord";
import { Facts } from "../../ui/Facts";
import { reading } from "../../ui/reading";

const { detailId } = app.params("see_cancel_order_win");
const blank = { orderId: "", creationTime: 0, refundId: "", reason: "", refundDesc: "", payMethod: "" };

const record = reading(async () => {
  const found = await readRecord(api.seeRefund, detailId, { id: "" }, ({ id }) => id !== "");
  return found && readRecord(api.refundSingleDetail, found.id, blank);
});

render(
  <CancellationRecord from={record} t={t}>
    {({ orderId, creationTime, refundId, reason, refundDesc, payMethod }) => (
      <>
        <CancelledOrder orderId={orderId} orderDate={creationTime} t={t} />
        <section class="card">
          <Facts>
            <Row label={t.redund_status}>
              <span class="claim-status">{payMethod === "cash" && t.Pending_for_cancel}</span>
            </Row>
            <Row label={t.redund_no}>{refundId}</Row>
            <Row label={t.date_and_time}>{formatDate(creationTime, "DD.MM.YYYY HH:mm:ss")}</Row>
            <Row label={t.reason_for_refund}>{reason}</Row>
            <Row label={t.comment}>{refundDesc}</Row>
          </Facts>
        </section>
      </>
    )}
  </CancellationRecord>,
  document.body,
);
