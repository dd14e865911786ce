import { render } from "preact";
import { siteData } from "../../script/backend/siteData";
import { firstLoad } from "../../script/session";
import { t } from "../../script/texts/ru_RU/order_details_ems";
import { loadCarrierNames } from "../../shop/checkout/carriers/carrierNames";
import { order } from "../../shop/checkout/confirmation/confirmation";
import { PurchaseConfirmation } from "../../shop/checkout/confirmation/PurchaseConfirmation";
import { openBigPop } from "../../ui/overlays/notice";
import { AddressSection } from "./AddressSection";
import { CarrierSection } from "./CarrierSection";
import { followDestination, readAnew } from "./delivery";
import { GiftSection } from "./GiftSection";
import { loadAddresses } from "./homeAddress";
import { PaymentSection } from "./PaymentSection";
import { place } from "./place";
import { offerPoints, pointsOffered } from "./point/pointChoice";
import { WaySection } from "./point/WaySection";
import "./order_details_ems.css";

/** Something that all who order now should know. */
async function showNotice(): Promise<void> {
  const switches = await siteData.switches();
  if (switches?.checkoutTextSwitch !== "Y") return;
  openBigPop(switches.promptTitle ?? "", switches.checkoutText ?? "");
}

showNotice();
firstLoad(loadAddresses);
followDestination();
offerPoints();
if (!order.peek()) readAnew();
loadCarrierNames();

render(
  <PurchaseConfirmation t={t} gifts={<GiftSection />} onLoad={readAnew} onPlace={place}>
    <PaymentSection />
    {pointsOffered ? <WaySection /> : <AddressSection />}
    <CarrierSection />
  </PurchaseConfirmation>,
  document.body,
);
