/*
 * Draws one listed return or refund as a card with its goods, its facts, a deadline where one
 * applies, and its buttons. The record decides what is offered, through the rules in `listed`, and
 * the taps go to the actions in `records`. The card holds no state of its own: it reads the shared
 * `withdrawn` ids, so a withdrawal shows at once without reading the list again.
 */
import { formatDate } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/chargeback_list";
import { Amount } from "../../shop/aftersales/Amount";
import { deadlineLabel } from "../../shop/aftersales/record/deadlineLabel";
import { refundStatus } from "../../shop/aftersales/refundStatus";
import { LineCard } from "../../shop/orders/LineCard";
import { openOrder } from "../../shop/orders/openOrder";
import { orderDate } from "../../shop/orders/order";
import { Fact, Facts } from "../../ui/Facts";
import { kindOf, type Listed, mayCancel, orderNumber, showsDeadline } from "./listed";
import { openDetails, withdraw, withdrawn } from "./records";
import "./RecordCard.css";

export function RecordCard({ record }: { record: Listed }) {
  // The record still carries its old state after a withdrawal, so this flag overrules it in three
  // places: the state text, the deadline and the cancel button. Reading the signal while drawing
  // makes the card follow later changes.
  const closed = withdrawn.value.includes(record.refundId);
  const open = () => openDetails(record);
  // A record whose type is not in the table still gets a card, only with the type left empty; its
  // details then do not open. The original order is reached by `orderNumber`, the same number that
  // the card shows.
  return (
    <article class="card record-card">
      <LineCard goods={record} t={t} picture={561} onOpen={open} />
      <Facts>
        <Fact label={t.refund_type}>{kindOf(record)?.name}</Fact>
        <Fact label={t.refund_state}>
          <b>{closed ? t.closed : refundStatus(record.refundStatus, t)}</b>
        </Fact>
        <Fact label={t.oreder_id}>{orderNumber(record)}</Fact>
        <Fact label={t.refund_id}>{record.refundId}</Fact>
        <Fact label={t.refund_time}>{orderDate(record.creationTime)}</Fact>
        <Amount label={t.refund_money} of={record.refundAmount} />
      </Facts>
      {showsDeadline(record) && !closed && (
        <p class="wrong">
          {deadlineLabel(record.timeOut, t.expire_date)}：{formatDate(record.timeOut, "DD-MM-YYYY HH:mm")}
        </p>
      )}
      <div class="order-buttons">
        {mayCancel(record) && !closed && (
          <button type="button" class="button second withdraw" onClick={() => withdraw(record)}>
            {t.cancel_apply}
          </button>
        )}
        <button type="button" class="button second" onClick={open}>
          {t.refund_details}
        </button>
        <button type="button" class="button second" onClick={() => openOrder(record.distribution, orderNumber(record))}>
          {t.original_order}
        </button>
      </div>
    </article>
  );
}
