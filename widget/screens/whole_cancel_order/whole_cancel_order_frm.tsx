/** Cancels a whole order that was paid online, and asks for its money. */
import { render } from "preact";
import type { WholeOrderRefundApplication, WholeRefundInfo } from "../../records/aftersales";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { amountText } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/whole_cancel_order";
import { blankLines, CancelledLines, CancelledOrder, commentField } from "../../shop/aftersales/forms/cancellation";
import { RefundAmount } from "../../shop/aftersales/forms/RefundAmount";
import { type Grounds, RefundForm } from "../../shop/aftersales/forms/RefundForm";
import { readRecord } from "../../shop/aftersales/readRecord";
import { readReasons } from "../../shop/aftersales/reasons";
import { Loaded } from "../../ui/loading/Loaded";
import { reading } from "../../ui/loading/reading";

const { orderId, detailId } = app.params("whole_cancel_order_win");
/**
 * `refundMoney` starts as NaN because 0 could be a real amount. The check in `order` relies on
 * this to tell a record that came from this blank.
 */
const blank: WholeRefundInfo = { orderDate: 0, refundMoney: Number.NaN, orderInfo: blankLines };
const reasons = reading(() => readReasons("unshipped", detailId));
/**
 * A record without a refund amount fails the check, as NaN is then still in place; an amount of 0
 * passes. The form therefore isn't built around an amount that never came.
 */
const order = reading(
  () => readRecord(api.seeWholeRefundInfo, orderId, blank, ({ refundMoney }) => !Number.isNaN(refundMoney)),
  { along: reasons },
);

/**
 * The empty id means that no refund is known, and `showRecord` then opens nothing.
 */
const unnamed = { wholeRefundId: "" };

/**
 * Takes the id from what the form hands over, or looks it up by the order when that is empty.
 * Without an id the customer stays on this page.
 */
async function showRecord(filed: unknown): Promise<void> {
  const record = filed ? filled(unnamed, filed) : await readRecord(api.queryForWholeRefundId, orderId, unnamed);
  if (record?.wholeRefundId) app.open("see_whole_cancel_order_win", { orderId, wholeRefundId: record.wholeRefundId });
}

function Cancellation({ orderDate, refundMoney, orderInfo }: WholeRefundInfo) {
  // Formatted once, so that the amount on the page and the one in the application are the same
  // text.
  const refundAmount = amountText(refundMoney);

  // Only the reason and the comment come from the form; the order and the amount are taken from
  // the page's parameters and the record.
  function write({ reason, comment }: Grounds) {
    const body: WholeOrderRefundApplication = {
      orderId,
      refundReason: reason.value,
      refundDesc: comment,
      refundAmount,
    };
    return { to: api.wholeRefund, body };
  }

  return (
    <>
      <CancelledOrder orderId={orderId} orderDate={orderDate} t={t} />
      <RefundForm
        reasons={reasons}
        t={t}
        reasonLabel={t.reson_for_refund}
        amounts={() => <RefundAmount label={t.reson_for_refund_money} amount={refundAmount} />}
        comment={commentField(t)}
        submit={t.submit}
        place="middle"
        line={{ orderId, detailId }}
        write={write}
        done={showRecord}
      >
        <CancelledLines lines={orderInfo} picture={1000} t={t} />
      </RefundForm>
    </>
  );
}

render(
  <main>
    <Loaded from={order}>{(info) => <Cancellation {...info} />}</Loaded>
  </main>,
  document.body,
);
