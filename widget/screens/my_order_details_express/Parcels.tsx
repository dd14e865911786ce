/*
 * Shows an order's parcels as tabs, with the trace and the goods of the one that is chosen.
 * `parcelTabs` works out the tabs from the order, `Parcels` remembers only the index of the chosen
 * one, and `TabContent` draws it. The tracking link comes from the carrier of the whole order,
 * while the company and number above the trace come from the parcel itself.
 */
import { useState } from "preact/hooks";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/my_order_details_express";
import { CopyButton } from "../../shop/orders/details/Copy";
import type { Order } from "../../shop/orders/order";
import { ParcelTrace } from "../../shop/orders/ParcelTrace";
import { serverImage } from "../../shop/products/pictures";
import { trackingPage } from "./carrier";
import { type ParcelTab, parcelTabs } from "./parcelTabs";
import "./Parcels.css";

/**
 * A lone parcel has no number and shows the bare word; the second of several shows the word
 * followed by 2. The names serve as keys too, and stay distinct because the numbers differ and at
 * most one tab has no parcel.
 */
const nameOf = ({ parcel, number }: ParcelTab) => (parcel ? t.package + (number ?? "") : t.unshipped_delivery);

/** The carrier's general page: the customer brings the number along. */
function Tracking({ carrier }: { carrier: string }) {
  // Empty until the configuration has come, or when it holds no web address for this carrier; the
  // button is then left out. The address is read from a signal while drawing, so the button
  // appears once the configuration arrives.
  const webUrl = trackingPage(carrier);
  return (
    <div>
      <p class="quiet">{t.Tracking_information}</p>
      {webUrl && (
        <button type="button" class="link" onClick={() => app.host("OpenNativeWeb", { webUrl, title: "" })}>
          {webUrl}
        </button>
      )}
    </div>
  );
}

/**
 * Goods that have not left are listed under a text instead of a trace. The tracking block appears
 * for them and for parcels with both company and number; a parcel that lacks either goes without
 * it.
 */
function TabContent({ tab: { parcel, goods }, carrier }: { tab: ParcelTab; carrier: string }) {
  return (
    <>
      {parcel ? (
        <>
          <p class="with-button">
            <b>
              {parcel.logisticsCompanies} {parcel.logisticsNumber}
            </b>
            {parcel.logisticsNumber && <CopyButton text={parcel.logisticsNumber} />}
          </p>
          <ParcelTrace parcel={parcel} t={t} />
        </>
      ) : (
        <p>{t.express_info_null}</p>
      )}
      <ul class="parcel-goods">
        {goods.map((held) => (
          <li key={held.line.detailId} class="quiet">
            <div class="picture">
              <img
                src={serverImage(held.line.productCode, held.line.productDetailInfo.colorCode)}
                alt={held.line.name}
              />
            </div>
            x{held.pieces}
          </li>
        ))}
      </ul>
      {(!parcel || (parcel.logisticsCompanies && parcel.logisticsNumber)) && <Tracking carrier={carrier} />}
    </>
  );
}

/** A tab for each parcel, and one for what has not left yet. */
export function Parcels({ order }: { order: Order }) {
  const [chosen, choose] = useState(0);
  const tabs = parcelTabs(order);
  // The index can outlive the tabs it was chosen from. If the third tab was chosen (index 2) and a
  // new order has only two, the first is shown.
  const shown = tabs[chosen] ?? tabs[0];
  // Without tabs, as before the first parcel, the whole card is left out.
  if (!shown) return null;
  return (
    <section class="card parcels">
      <h2 class="heading">{t.package_information}</h2>
      <div class="tabs" role="tablist">
        {tabs.map((tab, at) => (
          <button key={nameOf(tab)} type="button" role="tab" aria-selected={tab === shown} onClick={() => choose(at)}>
            {nameOf(tab)}
          </button>
        ))}
      </div>
      <div role="tabpanel" aria-label={nameOf(shown)}>
        <TabContent tab={shown} carrier={order.timedDelivery.expressCompany} />
      </div>
    </section>
  );
}
