/** The goods that come and the goods that go back, each with who receives them where. */
import type { ComponentChildren } from "preact";
import { useMemo } from "preact/hooks";
import { t as controls } from "../../script/texts/fixed/controls";
import { t } from "../../script/texts/ru_RU/see_after_sales_exchange_goods";
import { LineCard } from "../../shop/orders/LineCard";
import { areaNames } from "../../shop/regions/regionFiles";
import { Fact, Facts } from "../../ui/Facts";
import { Retry } from "../../ui/loading/Retry";
import { reading } from "../../ui/loading/reading";
import { type Exchange, type Place, regionCodes } from "./exchange";

/** A street without its town would mislead: the line waits for the names. */
function Address({ place }: { place: Place }) {
  // One reading is kept for each place. Made anew at every render, it would ask for the names
  // again, and each answer would cause another render and another request.
  const names = useMemo(() => reading(() => areaNames(regionCodes(place))), [place]);
  // Names come first and the street last, with empty parts dropped: names "A" and "" with the
  // street "B 1" read "A B 1". Until the names are there the line holds no address, and after a
  // failure it offers to read them again.
  return (
    <Fact label={t.receive_address}>
      {names.value.value && [...names.value.value, place.address].filter(Boolean).join(" ")}
      {names.progress.value === "failed" && <Retry onAgain={names.read}>{controls.not_loaded}</Retry>}
    </Fact>
  );
}

/**
 * The new goods and the customer who receives them. For the contact a mobile number goes first,
 * and the fixed number stands in when it is empty.
 */
export function Replacement({ renewal }: Pick<Exchange, "renewal">) {
  const { r_productCode, r_colorCode, r_name, r_style, r_size, r_address } = renewal;
  // `LineCard` knows no prefixes, so the fields of this leg are handed over under the common
  // names, as `WayBack` does with its own.
  const goods = {
    productCode: r_productCode,
    colorCode: r_colorCode,
    name: r_name,
    styleText: r_style,
    sizeText: r_size,
  };
  return (
    <section class="card">
      <h2 class="heading">{t.exchange_after}</h2>
      <LineCard goods={goods} t={t} picture={1000} />
      <Facts>
        <Fact label={t.exchange_send_num}>{renewal.r_orderId}</Fact>
        <Fact label={t.consignee}>{r_address.consignee}</Fact>
        <Address place={r_address} />
        <Fact label={t.contact}>{r_address.mobilenumber || r_address.fixednumber}</Fact>
      </Facts>
    </section>
  );
}

/** `form` stands in place of the parcel that was reported. */
export function WayBack({ back, form }: Pick<Exchange, "back"> & { form: ComponentChildren }) {
  // `to` is where the returned goods go, not the customer's address.
  const { b_productCode, b_colorCode, b_name, b_style, b_size, b_replaceAddr: to } = back;
  const goods = {
    productCode: b_productCode,
    colorCode: b_colorCode,
    name: b_name,
    styleText: b_style,
    sizeText: b_size,
  };
  // A place of type STORE is named by its own display name, any other by the fixed text for the
  // shop and its staff. Company and tracking number appear only when there is no form and a number
  // has been reported, so the customer never sees the entry fields and a reported parcel together.
  return (
    <section class="card">
      <h2 class="heading">{t.exchange_before}</h2>
      <LineCard goods={goods} t={t} picture={1000} />
      <Facts>
        <Fact label={t.return_no}>{back.b_replaceId}</Fact>
        <Fact label={t.consignee}>{to.type === "STORE" ? to.displayName : t.zelvan_store + t.zelvan_store_people}</Fact>
        <Address place={to} />
        <Fact label={t.contact}>{to.contactNumber}</Fact>
        {!form && back.b_logisticsNumber && (
          <>
            <Fact label={t.logistics_company}>{back.b_logisticsCompanies}</Fact>
            <Fact label={t.logistics_num}>{back.b_logisticsNumber}</Fact>
          </>
        )}
      </Facts>
      {form}
    </section>
  );
}
