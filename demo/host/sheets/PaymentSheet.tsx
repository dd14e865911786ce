import { useEffect, useState } from "preact/hooks";
import { countdown, formatMoney } from "../../../widget/script/formats";
import type { PanelOrder } from "../../panel";
import { Sheet } from "./Sheet";

interface PaymentProps {
  load: () => Promise<PanelOrder[]>;
  pay: () => Promise<unknown>;
  /** True once the money is taken. */
  onEnd: (paid: boolean) => void;
}

function TimeLeft({ until, onOver }: { until: number; onOver: () => void }) {
  const [left, setLeft] = useState("");
  useEffect(() => countdown(until - Date.now(), setLeft, onOver), [until]);
  return <p class="quiet">Осталось {left}</p>;
}

/** Takes the payment of one or several orders, with the amounts as the back end has them. */
export function PaymentSheet({ load, pay, onEnd }: PaymentProps) {
  const [orders, setOrders] = useState<PanelOrder[]>();
  const [state, setState] = useState<"ready" | "paying" | "failed">("ready");

  const read = () => {
    setState("ready");
    load().then(setOrders, () => setState("failed"));
  };
  useEffect(read, []);

  const confirm = () => {
    setState("paying");
    pay().then(
      () => onEnd(true),
      () => setState("failed"),
    );
  };

  const decline = () => onEnd(false);
  const sum = orders?.reduce((total, order) => total + order.due, 0) ?? 0;
  const deadlines = orders?.flatMap((order) => order.payByAt ?? []) ?? [];

  return (
    <Sheet title="Оплата заказа" onClose={decline}>
      {state === "failed" ? (
        <div class="empty">
          <p role="alert">Банк не отвечает. Деньги не списаны.</p>
          <button type="button" class="button" onClick={read}>
            Повторить
          </button>
        </div>
      ) : orders?.length === 0 ? (
        <div class="empty">
          <p>Этот заказ больше не ждёт оплаты.</p>
          <button type="button" class="button" onClick={decline}>
            Закрыть
          </button>
        </div>
      ) : (
        <div class="payment" aria-busy={!orders}>
          <p class="amount">{orders ? formatMoney(sum) : " "}</p>
          {deadlines.length > 0 && <TimeLeft until={Math.min(...deadlines)} onOver={decline} />}
          <dl class="sums">
            {orders?.map((order) => (
              <div key={order.id}>
                <dt>Заказ {order.id}</dt>
                <dd>{formatMoney(order.due)}</dd>
              </div>
            ))}
            <div>
              <dt>Карта</dt>
              <dd>МИР •••• 4242</dd>
            </div>
          </dl>
          <button type="button" class="button" disabled={!orders || state === "paying"} onClick={confirm}>
            {state === "paying" ? "Оплачиваем…" : "Оплатить"}
          </button>
          <button type="button" class="button second" disabled={state === "paying"} onClick={decline}>
            Отказаться
          </button>
        </div>
      )}
    </Sheet>
  );
}
