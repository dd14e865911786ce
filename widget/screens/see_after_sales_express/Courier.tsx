/** Calling the carrier's courier for the goods: how it is done, and the way to the carrier's page. */
import { app } from "../../script/app";
import { returnsFaq } from "../../script/guides";
import { settings } from "../../script/settings";
import { t } from "../../script/texts/fixed/returns";
import { openFaq } from "../../shop/aftersales/openFaq";
import type { CourierCost } from "../../shop/aftersales/record/offers";
import { openCallCourierPop } from "../../ui/overlays/notice";
import "./Courier.css";

/** The carrier tells by the client number who pays. */
function courierPage(cost: CourierCost, orderId: string): string {
  // The test is for "free" alone: another cost falls to the paid client number.
  const client = cost === "free" ? settings.SHOP_RETURNS_CLIENT_FREE : settings.SHOP_RETURNS_CLIENT_PAID;
  // The order number goes in last, after a `$`, and is escaped so that characters such as `&` or
  // `#` can't break up the query: `A&1` becomes `A%261`.
  return `${settings.SHOP_SERVER_RETURNS_CARRIER}return.do2?${client}$${encodeURIComponent(orderId)}`;
}

/**
 * A free call goes straight to the carrier's page in the native browser. Otherwise the notice
 * about the costs comes first and is given the page's address, so that the customer can read the
 * terms before going on.
 */
export function callCourier(cost: CourierCost, orderId: string): void {
  const courierUrl = courierPage(cost, orderId);
  if (cost === "free") {
    app.host("openNativeBrowser", { url: courierUrl });
    return;
  }
  const { courier_costs: text, courier_costs_rules: more, courier_costs_link: link } = t;
  openCallCourierPop({ text, more, link, helpUrl: returnsFaq, courierUrl });
}

/**
 * Only the wording turns on the cost; the line about regions is shown for a free courier alone.
 */
export const CourierInstructions = ({ cost }: { cost: CourierCost }) => (
  <section class="card courier-instructions">
    <p>{cost === "free" ? t.courier_free : t.courier_paid}</p>
    {cost === "free" && <p>{t.courier_free_regions}</p>}
    <p>
      {cost === "free" ? t.return_rules : t.return_by_post}{" "}
      <button type="button" class="link in-text" onClick={openFaq}>
        {t.here}
      </button>
    </p>
    <p>
      <b>{t.tracking_number}</b>
    </p>
  </section>
);
