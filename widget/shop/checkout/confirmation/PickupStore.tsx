/*
 * Shows the store of a pick-up order as a card: its name, its notice and a list of labelled facts,
 * all taken from the order part's address. The planned dates come from the part itself.
 */
import type { TempSubOrder } from "../../../records/checkout";
import { t as own } from "../../../script/texts/fixed/checkout";
import { t } from "../../../script/texts/ru_RU/order_details_zt";
import { Fact, Facts } from "../../../ui/Facts";
import { getPCAStrWithCode } from "../../regions/getPCAStrWithCode";
import { hourLines } from "../../stores/nearbyStores";
import { StoreNotice } from "../../stores/StoreNotice";
import { plannedDates } from "../carriers/carriers";
import "../checkout.css";

/** Where the order can be collected, and when; a pre-sale order has no dates yet. */
export function PickupStore({ part, dated = true }: { part: TempSubOrder; dated?: boolean }) {
  // The region parts default to "", so the address can still be built when some of them are
  // undefined.
  const { storeName, notice, state = "", city = "", district = "", address, businessTime, storePhone } = part.address;
  // The labels also serve as keys in the list below, so they must differ from each other.
  const facts: [label: string, value: string | undefined][] = [
    [t.store_address, getPCAStrWithCode([state, city, district]) + (address ?? "")],
    [t.working_time, hourLines(businessTime ?? "").join("\n")],
    [t.contact_phone, storePhone],
  ];
  // The row is added even when no dates are stored; its value is then "".
  if (dated) facts.push([own.pickup_dates, plannedDates(part)]);
  return (
    <section class="card store-card">
      <h2 class="heading">{part.noStockPickup === "Y" ? `${t.store_pickup} | ${t.diaohuo}` : t.store_pickup}</h2>
      <h3>{storeName}</h3>
      <StoreNotice notice={notice} />
      <Facts>
        {facts.map(([label, value]) => (
          <Fact key={label} label={label}>
            {value}
          </Fact>
        ))}
      </Facts>
    </section>
  );
}
