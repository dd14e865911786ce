/*
 * Shows the store of a pick-up order as a card: its name and notice, then address, hours, phone
 * and planned dates as pairs of label and value. All of it comes from the `part` passed in; the
 * card keeps no state.
 */
import type { TempSubOrder } from "../../records/checkout";
import { t as own } from "../../script/texts/fixed/checkout";
import { t } from "../../script/texts/ru_RU/order_details_zt";
import { plannedDates } from "../../shop/checkout/carriers/carriers";
import { StoreNotice } from "../../shop/checkout/StoreNotice";
import { getPCAStrWithCode } from "../../shop/regions/getPCAStrWithCode";
import { hourLines } from "../../shop/stores/nearbyStores";
import "./order_details_zt.css";

/** Where and when the order can be collected. */
export function StoreCard({ part }: { part: TempSubOrder }) {
  const { storeName, notice, state = "", city = "", district = "", address, businessTime, storePhone } = part.address;
  // Each label is also the key of its row below, so no two may be alike. Missing hours or a
  // missing street give an empty text instead of an error.
  const facts = [
    [`${t.store_address}：`, getPCAStrWithCode([state, city, district]) + (address ?? "")],
    [`${t.working_time}：`, hourLines(businessTime ?? "").join("\n")],
    [`${t.contact_phone}：`, storePhone],
    [own.pickup_dates, plannedDates(part)],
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
