/** The cancellation of a whole order that was paid online. */
import { render } from "preact";
import { app } from "../../script/app";
import * as api from "../../script/endpoints";
import { formatDate, formatMoney } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/see_whole_cancel_order";
import { CancellationRecord } from "../../shop/aftersales/forms/CancellationRecord";
import { blankLines, CancelledLines, Row } from "../../shop/aftersales/forms/cancellation";
import { readRecord } from "../../shop/aftersales/readRecord";
import { Facts } from "../../ui/Facts";
import { reading } from "../../ui/reading";

const { wholeRefundId } = app.params("see_whole_cancel_order_win");
const record = reading(() =>
  readRecord(api.wholeRefundDetail, wholeRefundId, {
    creationTime: 0,
    reason: "",
    refundDesc: "",
    returnMoney: Number.NaN,
    refundStatus: "",
    orderInfo: blankLines,
  }),
);

const statuses: Record<string, string> = {
  REFUND_UNAPPROVED: t.refund_unapproved,
  SUCCESS: t.success,
  FAILED: t.failed,
  CLOSED: t.closed,
};

render(
  <CancellationRecord from={record} t={t}>
    {({ refundStatus, creationTime, reason, returnMoney, refundDesc, orderInfo }) => (
      <>
        <section class="card">
          <Facts>
            <Row label={t.redund_status}>
              <span class="claim-status">{statuses[refundStatus] ?? t.unknown_status}</span>
            </Row>
            <Row label={t.redund_no}>{wholeRefundId}</Row>
            <Row label={t.date_and_time}>{formatDate(creationTime, "DD.MM.YYYY HH:mm:ss")}</Row>
            <Row label={t.reason_for_refund}>{reason}</Row>
            <Row label={t.reson_for_refund_money}>{!Number.isNaN(returnMoney) && formatMoney(returnMoney)}</Row>
            <Row label={t.comment}>{refundDesc}</Row>
          </Facts>
        </section>
        <CancelledLines lines={orderInfo} picture={561} t={t} />
      </>
    )}
  </CancellationRecord>,
  document.body,
);
