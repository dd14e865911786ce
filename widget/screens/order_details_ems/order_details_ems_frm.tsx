/*
 * Starts the order page: it sets off the reads and subscriptions that the sections live on, then
 * renders them inside the shared confirmation page. Nothing here is awaited, so rendering doesn't
 * wait for any answer and the sections must cope with data that is not there yet. The destination
 * part is the home-or-point choice where points are offered, else the plain address section.
 */
import { render } from "preact";
import { siteData } from "../../script/backend/siteData";
import { t } from "../../script/texts/ru_RU/order_details_ems";
import { loadCarrierNames } from "../../shop/checkout/carriers/carrierNames";
import { order } from "../../shop/checkout/confirmation/confirmation";
import { PurchaseConfirmation } from "../../shop/checkout/confirmation/PurchaseConfirmation";
import { openBigPop } from "../../ui/overlays/notice";
import { AddressSection } from "./AddressSection";
import { followAddressForms, retry } from "./addressChoice";
import { backToCheckout } from "./backToCheckout";
import { CarrierSection } from "./CarrierSection";
import { followDestination, readAnew } from "./delivery";
import { GiftSection } from "./GiftSection";
import { loadAddresses } from "./homeAddress";
import { PaymentSection } from "./PaymentSection";
import { place } from "./place";
import { offerPoints, pointsOffered } from "./point/pointChoice";
import { WaySection } from "./point/WaySection";
import "./order_details_ems.css";

/** Shows the site's notice to customers who are ordering, if it is switched on. */
async function showNotice(): Promise<void> {
  const switches = await siteData.switches();
  // Switches that could not be had count as off, like a value other than "Y".
  if (switches?.checkoutTextSwitch !== "Y") return;
  openBigPop(switches.promptTitle ?? "", switches.checkoutText ?? "");
}

showNotice();
loadAddresses();
followAddressForms();
followDestination();
offerPoints();
// Asks for the order only if none is held yet.
if (!order.peek()) readAnew();
loadCarrierNames();

render(
  <PurchaseConfirmation
    t={t}
    gifts={<GiftSection />}
    done={{ text: t.sure, onTap: backToCheckout }}
    onLoad={retry}
    onPlace={place}
  >
    <PaymentSection />
    {pointsOffered ? <WaySection /> : <AddressSection />}
    <CarrierSection />
  </PurchaseConfirmation>,
  document.body,
);
