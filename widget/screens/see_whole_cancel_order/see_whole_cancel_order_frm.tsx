/** The cancellation of a whole order that was paid online. */
import { render } from "preact";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { formatDate } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/see_whole_cancel_order";
import { Amount } from "../../shop/aftersales/Amount";
import { CancellationRecord } from "../../shop/aftersales/forms/CancellationRecord";
import { blankLines, CancelledLines } from "../../shop/aftersales/forms/cancellation";
import { readRecord } from "../../shop/aftersales/readRecord";
import { Fact, Facts } from "../../ui/Facts";
import { reading } from "../../ui/loading/reading";

/**
 * The refund's own id is passed in, so no lookup comes before the reading. It is also what the
 * page shows as the refund's number.
 */
const { wholeRefundId } = app.params("see_whole_cancel_order_win");
/**
 * The amount starts as NaN and not 0, which keeps a sum that isn't known apart from a refund of
 * zero.
 */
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

/**
 * The keys are plain strings, so a status that isn't listed still compiles and gives undefined;
 * the render has to provide for that.
 */
const statuses: Record<string, string> = {
  REFUND_UNAPPROVED: t.refund_unapproved,
  SUCCESS: t.success,
  FAILED: t.failed,
  CLOSED: t.closed,
};

// SUCCESS is drawn as `t.success`, while a status outside the four, say PENDING, falls through
// `??` to `t.unknown_status` and doesn't leave the row blank.
render(
  <CancellationRecord from={record} t={t}>
    {({ refundStatus, creationTime, reason, returnMoney, refundDesc, orderInfo }) => (
      <>
        <section class="card">
          <Facts>
            <Fact label={t.redund_status}>
              <b>{statuses[refundStatus] ?? t.unknown_status}</b>
            </Fact>
            <Fact label={t.redund_no}>{wholeRefundId}</Fact>
            <Fact label={t.date_and_time}>{formatDate(creationTime, "DD.MM.YYYY HH:mm:ss")}</Fact>
            <Fact label={t.reason_for_refund}>{reason}</Fact>
            <Amount label={t.reson_for_refund_money} of={returnMoney} />
            <Fact label={t.comment}>{refundDesc}</Fact>
          </Facts>
        </section>
        <CancelledLines lines={orderInfo} picture={561} t={t} />
      </>
    )}
  </CancellationRecord>,
  document.body,
);
