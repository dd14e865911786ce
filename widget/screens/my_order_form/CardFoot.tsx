/*
 * Draws the foot of an order card: the totals, the time left to pay and the buttons. `cardButtons`
 * decides which kinds an order offers, and the table `buttons` gives each kind its text and
 * action. One signal, shared by all cards, holds the order whose "more" is open, so opening one
 * closes another. When the time to pay runs out, the list is read again, but only once the card is
 * in view.
 */
import { signal } from "@preact/signals";
import { useLayoutEffect, useRef, useState } from "preact/hooks";
import { countdown } from "../../script/formats";
import { t as fixed } from "../../script/texts/fixed/orders";
import { t } from "../../script/texts/ru_RU/my_order_form";
import { OrderTotals } from "../../shop/orders/OrderCard";
import type { Order } from "../../shop/orders/order";
import { openVoucher } from "../../shop/vouchers/openVoucher";
import { buyAgain, delOrder, openCancelOrder, openEvaluate, openWholeCancelOrder, seeCancelOrder } from "./actions";
import { type CardButton, cardButtons } from "./cardButtons";
import { type ListedOrder, orders } from "./orders";
import { payBalance } from "./payBalance";
import { atOncePay, cannelPay } from "./payment";

/** The one card that shows what lies behind its "more". */
const unfolded = signal<Order>();

/**
 * Compares records by identity. A second tap folds the card again, and so does a fresh record for
 * the same order, since it is no longer the one that was stored.
 */
function toggleMore(order: Order): void {
  unfolded.value = unfolded.value === order ? undefined : order;
}

/**
 * The type demands an entry for each kind, so a new kind without text and action does not compile.
 * Several kinds share a text but not an action: the three that cancel read alike, yet each calls
 * its own function.
 */
const buttons: Record<CardButton, { text: string; act: (order: ListedOrder) => void }> = {
  pay: { text: t.immediate_payment, act: atOncePay },
  payBalance: { text: t.immediate_payment, act: payBalance },
  cancelUnpaid: { text: t.cancel_order, act: cannelPay },
  buyAgain: { text: t.buy_again, act: buyAgain },
  review: { text: t.evaluates, act: openEvaluate },
  voucher: { text: t.delivery_document, act: openVoucher },
  more: { text: t.more, act: toggleMore },
  delete: { text: t.del_order, act: delOrder },
  cancelLine: { text: t.cancel_order, act: openCancelOrder },
  seeCancellation: { text: t.view_vancel, act: seeCancelOrder },
  cancelWhole: { text: t.cancel_order, act: openWholeCancelOrder },
};

function Button({ kind, order }: { kind: CardButton; order: ListedOrder }) {
  const { text, act } = buttons[kind];
  // Both payments stand out as main actions, the voucher only while the goods wait to be
  // collected.
  const main = kind === "pay" || kind === "payBalance" || (kind === "voucher" && order.status === "WAIT_PICK");
  return (
    <button
      type="button"
      class={main ? "button" : "button second"}
      aria-expanded={kind === "more" ? unfolded.value === order : undefined}
      onClick={() => act(order)}
    >
      {kind === "voucher" && order.status === "CLOSED" ? fixed.order_details : text}
    </button>
  );
}

/** Every reply brings new records, and with them a new count-down. */
function TimeToPay({ order }: { order: Order }) {
  const [left, show] = useState("");
  const row = useRef<HTMLParagraphElement>(null);
  // A layout effect runs before the browser paints, so the time of the previous record is not seen
  // on the new one.
  useLayoutEffect(() => {
    // Clears what the last count-down wrote. Without `payTimer` "Y" no new one starts and the time
    // stays blank.
    show("");
    if (order.payTimer !== "Y") return undefined;
    // Only the first page is read again: whoever reads further down keeps her place until she comes back to this order.
    const inView = new IntersectionObserver(([entry]) => entry?.isIntersecting && orders.reread());
    // The row is watched only from the end of the count-down. An observer reports at once when it
    // starts, so a row in view triggers the reading immediately, and one out of view when it is
    // scrolled in.
    const stop = countdown(order.payIntervalMills, show, () => row.current && inView.observe(row.current));
    // Both must end with the record: a timer left running would write its time over that of the
    // new order, and the observer could still ask for another reading.
    return () => {
      stop();
      inView.disconnect();
    };
  }, [order]);
  return (
    <p ref={row} class="quiet">
      {fixed.pay_within}
      <span class="time-to-pay" role="timer">
        {left}
      </span>
    </p>
  );
}

export function CardFoot({ order }: { order: ListedOrder }) {
  const offered = cardButtons(order);
  // No list at all hides the whole foot, whereas an empty list still shows the totals and, for an
  // unpaid order, the time left.
  if (!offered) return null;
  return (
    <>
      <OrderTotals order={order} pieces={t.totalss + t.goods_num} total={t.total_num} />
      {order.status === "UNPAID" && <TimeToPay order={order} />}
      {offered.length > 0 && (
        <div class="order-buttons">
          {offered.map((kind) => (
            <Button key={kind} kind={kind} order={order} />
          ))}
          {unfolded.value === order && <Button kind="delete" order={order} />}
        </div>
      )}
    </>
  );
}
