import type { TempSubOrder } from "../../../records/checkout";
import { t as own } from "../../../script/texts/fixed/checkout";
import { t } from "../../../script/texts/ru_RU/order_details_zt";
import { getPCAStrWithCode } from "../../regions/getPCAStrWithCode";
import { hourLines } from "../../stores/nearbyStores";
import { plannedDates } from "../carriers/carriers";
import { StoreNotice } from "../StoreNotice";
import "../checkout.css";

/** Where the order can be collected, and when; a pre-sale order has no dates yet. */
export function PickupStore({ part, dated = true }: { part: TempSubOrder; dated?: boolean }) {
  const { storeName, notice, state = "", city = "", district = "", address, businessTime, storePhone } = part.address;
  const facts = [
    [`${t.store_address}：`, getPCAStrWithCode([state, city, district]) + (address ?? "")],
    [`${t.working_time}：`, hourLines(businessTime ?? "").join("\n")],
    [`${t.contact_phone}：`, storePhone],
    ...(dated ? [[own.pickup_dates, plannedDates(part)]] : []),
  ];
  return (
    <section class="card store-card">
      <h2 class="heading">{part.noStockPickup === "Y" ? `${t.store_pickup} | ${t.diaohuo}` : t.store_pickup}</h2>
      <h3>{storeName}</h3>
      <StoreNotice notice={notice} />
      <dl>
        {facts.map(([label, value]) => (
          <div key={label}>
            <dt class="quiet">{label}</dt>
            <dd>{value}</dd>
          </div>
        ))}
      </dl>
    </section>
  );
}
