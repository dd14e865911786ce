/*
 * Leads one payment from reading the orders to a single answer through `onEnd`. `PaymentSheet`
 * holds the orders and the state, and from them shows either the bill or a notice; the smaller
 * components only report presses and the end of the countdown. Reading comes first, as the bill
 * can't be paid before it has orders. A failure of reading or of paying leads to the same notice,
 * whose button reads the orders again.
 */
import { Fragment } from "preact";
import { useEffect, useState } from "preact/hooks";
import { countdown, formatMoney } from "../../../widget/script/formats";
import type { PanelOrder } from "../../panel";
import { Sheet } from "./Sheet";

interface PaymentProps {
  title: string;
  load: () => Promise<PanelOrder[]>;
  isPaid: (order: PanelOrder) => boolean;
  pay: () => Promise<unknown>;
  /** True once the money is taken; nothing when the customer leaves while nobody knows whether it is. */
  onEnd: (paid?: boolean) => void;
}

function TimeLeft({ until, onOver }: { until: number; onOver: () => void }) {
  const [left, setLeft] = useState("");
  // Runs anew only when `until` changes, so drawing the remaining time each tick doesn't restart
  // the countdown.
  useEffect(() => countdown(until - Date.now(), setLeft, onOver), [until]);
  return <p class="quiet">Осталось {left}</p>;
}

function Notice({ text, button, onPress }: { text: string; button: string; onPress: () => void }) {
  return (
    <div class="empty">
      <p role="alert">{text}</p>
      <button type="button" class="button" onClick={onPress}>
        {button}
      </button>
    </div>
  );
}

interface BillProps {
  /** Missing while they are being read. */
  orders: PanelOrder[] | undefined;
  paying: boolean;
  onPay: () => void;
  onDecline: () => void;
}

function Bill({ orders = [], paying, onPay, onDecline }: BillProps) {
  const sum = orders.reduce((total, order) => total + order.due, 0);
  // Orders without a deadline drop out, as an empty array flattens to nothing. The earliest of the
  // others counts for the whole bill: with deadlines at 4000 and 1000, the countdown runs to 1000
  // and then declines everything.
  const deadlines = orders.flatMap((order) => order.payByAt ?? []);
  // Missing orders default to an empty list, so during reading the sum is 0 and the button stays
  // disabled.
  const ready = orders.length > 0 && !paying;
  return (
    <div class="payment" aria-busy={!ready}>
      <p class="amount">{formatMoney(sum)}</p>
      {deadlines.length > 0 && !paying && <TimeLeft until={Math.min(...deadlines)} onOver={onDecline} />}
      <dl class="sums">
        {orders.map((order) => (
          <Fragment key={order.id}>
            <dt>Заказ {order.id}</dt>
            <dd>{formatMoney(order.due)}</dd>
          </Fragment>
        ))}
        <dt>Карта</dt>
        <dd>МИР •••• 4242</dd>
      </dl>
      <button type="button" class="button" disabled={!ready} onClick={onPay}>
        {paying ? "Оплачиваем…" : "Оплатить"}
      </button>
      <button type="button" class="button second" disabled={paying} onClick={onDecline}>
        Отказаться
      </button>
    </div>
  );
}

/** Takes the payment of one or several orders, with the amounts as the back end has them now. */
export function PaymentSheet({ title, load, isPaid, pay, onEnd }: PaymentProps) {
  const [orders, setOrders] = useState<PanelOrder[]>();
  const [state, setState] = useState<"ready" | "paying" | "failed">("ready");

  const fail = () => setState("failed");
  // Also serves as the retry after a failed payment: it asks for the orders again instead of
  // paying again, since the money may have been taken although the answer failed. The length check
  // is needed because `every` is true for an empty list, which would otherwise count as paid. Of
  // two orders with 0 and 700 due, only the second reaches the bill.
  const read = () => {
    setState("ready");
    load().then((found) => {
      // Paid already, though nobody told us: nobody pays twice.
      if (found.length > 0 && found.every(isPaid)) onEnd(true);
      else setOrders(found.filter((order) => order.due > 0));
    }, fail);
  };
  const confirm = () => {
    setState("paying");
    pay().then(() => onEnd(true), fail);
  };
  // After a failure the outcome is unknown, so the answer is `undefined` and the caller has to
  // find out; otherwise leaving is a plain `false`.
  const decline = () => onEnd(state === "failed" ? undefined : false);
  useEffect(read, []);

  return (
    <Sheet title={title} onClose={decline}>
      {state === "failed" ? (
        <Notice text="Не удалось связаться с банком." button="Повторить" onPress={read} />
      ) : orders?.length === 0 ? (
        <Notice text="Этот заказ больше не ждёт оплаты." button="Закрыть" onPress={decline} />
      ) : (
        <Bill orders={orders} paying={state === "paying"} onPay={confirm} onDecline={decline} />
      )}
    </Sheet>
  );
}
