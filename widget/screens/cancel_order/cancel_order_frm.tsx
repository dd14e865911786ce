/** Cancels an order that was to be paid at the door. The back end takes that as a refund of its first line. */
import { render } from "preact";
import type { RefundInfo, UnshippedRefundApplication } from "../../records/aftersales";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { t } from "../../script/texts/ru_RU/cancel_order";
import { CancelledOrder, commentField } from "../../shop/aftersales/forms/cancellation";
import { type Grounds, RefundForm } from "../../shop/aftersales/forms/RefundForm";
import { readReasons } from "../../shop/aftersales/reasons";
import { readRefundInfo } from "../../shop/aftersales/refundInfo";
import { Loaded } from "../../ui/loading/Loaded";
import { reading } from "../../ui/loading/reading";

const params = app.params("cancel_order_win");
/**
 * The record is not there yet, so the reasons are asked for with the id the window was opened
 * with.
 */
const reasons = reading(() => readReasons("unshipped", params.detailId));
/**
 * A record without an order id is turned down, because the form, the request and the heading of
 * the cancelled order all take the id from it.
 */
const line = reading(() => readRefundInfo(params.detailId, ({ orderInfo }) => orderInfo.orderId !== ""), {
  along: reasons,
});

function Cancellation({ orderDate, orderInfo }: RefundInfo) {
  const { orderId, productId } = orderInfo;
  // A record that names no detail id falls back to the one from the parameters. This one value
  // then serves the request, the form's line and the window opened afterwards, so all three speak
  // of the same line.
  const detailId = orderInfo.detailId || params.detailId;

  // The customer supplies only a reason and a comment. Both money fields are constants, and no
  // amount from the record enters the request, so this form shows no amount either.
  function write({ reason, comment }: Grounds) {
    const body: UnshippedRefundApplication = {
      compensateMoney: "0",
      detailId,
      orderId,
      productId,
      refundDesc: comment,
      refundReason: reason.value,
      refundMoney: 1,
    };
    return { to: api.refundNotDeliver, body };
  }

  // Without `amounts` and `check`, the form here is just the reason and the comment. Once it is
  // filed, the window of the cancelled order takes over.
  return (
    <>
      <CancelledOrder orderId={orderId} orderDate={orderDate} t={t} />
      <RefundForm
        reasons={reasons}
        t={t}
        reasonLabel={t.reson_for_refund}
        comment={commentField(t)}
        submit={t.submit}
        line={{ orderId, detailId }}
        write={write}
        done={() => app.open("see_cancel_order_win", { detailId })}
      />
    </>
  );
}

render(
  <main>
    <Loaded from={line}>{(info) => <Cancellation {...info} />}</Loaded>
  </main>,
  document.body,
);
