import type { TempSubOrder } from "../../../records/checkout";
import { type ShippingTexts, shippingPromise } from "./presaleOrder";
import "./balance.css";

interface ShippingTimeProps {
  part: TempSubOrder;
  t: ShippingTexts & { agreed_delivery_time: string };
}

/** When a pre-sale order will be shipped; nothing if no time is promised. */
export function ShippingTime({ part, t }: ShippingTimeProps) {
  const [before, time, after] = shippingPromise(part, t);
  if (!before) return null;
  return (
    <section class="card shipping-time">
      <h2 class="heading">{t.agreed_delivery_time}</h2>
      <p>
        {before}
        <b>{time}</b>
        {after}
      </p>
    </section>
  );
}
