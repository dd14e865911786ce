import type { ComponentChildren } from "preact";
import { formatMoney } from "../../script/formats";
import { goodsOf, LineCard } from "./LineCard";
import { openOrder } from "./openOrder";
import { isBought, type Order, orderDate, piecesOf } from "./order";
import "./OrderCard.css";

interface OrderCardProps {
  order: Order;
  t: { color: string; size: string; gift: string };
  /** Its way of delivery and its status, in the screen's words. */
  way: string;
  status: string;
  /** The order waits for the customer. */
  urgent?: boolean;
  /** What a gift shows as its price; by default nothing. */
  giftPrice?: 0;
  /** Before its details open. */
  onLeave?: () => void;
  /** The foot. */
  children: ComponentChildren;
}

/** An order in a list; its head and every line lead to its details. */
export function OrderCard({ order, t, way, status, urgent, giftPrice, onLeave, children }: OrderCardProps) {
  const open = () => {
    onLeave?.();
    openOrder(order.distribution, order.orderId, order.creationTime);
  };
  return (
    <article class="card order-card">
      <button type="button" class="row" onClick={open}>
        <span>
          <b>{way}</b> <span class="quiet">{orderDate(order.creationTime)}</span>
        </span>
        <span class={urgent ? "order-status urgent" : "order-status"}>{status}</span>
      </button>
      {order.details.map((line) => (
        <LineCard
          key={line.detailId}
          goods={goodsOf(line)}
          t={t}
          mark={isBought(line) ? undefined : t.gift}
          price={isBought(line) ? line.fees.unitPrice : giftPrice}
          quantity={line.quantity}
          onOpen={open}
        />
      ))}
      {children}
    </article>
  );
}

/** `pieces` and `total` are what stands before the two numbers. */
export const OrderTotals = ({ order, pieces, total }: { order: Order; pieces: string; total: string }) => (
  <p class="order-totals">
    <span class="quiet">
      {pieces}
      <span class="count">{piecesOf(order)}</span>
    </span>
    <span>
      {total}: <b class="price">{formatMoney(order.price.account)}</b>
    </span>
  </p>
);

/** A card in grey, while the list loads. */
export const OrderShape = () => (
  <div class="card order-card">
    <div class="row">
      <div class="skeleton line" style={{ width: "45%" }} />
    </div>
    <div class="line-card">
      <div class="picture skeleton" />
      <div class="line-facts">
        <div class="skeleton line" />
        <div class="skeleton line" style={{ width: "60%" }} />
      </div>
    </div>
  </div>
);
