import type { TempOrder } from "../../records/checkout";

interface PromotionsProps {
  order: TempOrder;
  heading: string;
  class: string;
}

/** The promotions that an order is priced with, if there are any. */
export function Promotions({ order, heading, class: name }: PromotionsProps) {
  if (order.activities.length === 0) return null;
  return (
    <section class={name}>
      <h2 class="heading">{heading}</h2>
      <ul class="promotions">
        {order.activities.map(({ id, activityName }) => (
          <li key={id}>{activityName}</li>
        ))}
      </ul>
    </section>
  );
}
