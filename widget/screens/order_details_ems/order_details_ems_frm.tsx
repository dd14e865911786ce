import { render } from "preact";
import { firstLoad } from "../../script/session";
import { siteData } from "../../script/siteData";
import { t } from "../../script/texts/ru_RU/order_details_ems";
import { ConfirmationPage } from "../../shop/checkout/ConfirmationPage";
import { loadCarrierNames } from "../../shop/checkout/carrierNames";
import { load } from "../../shop/checkout/confirmation";
import { openBigPop } from "../../ui/notice";
import { AddressSection } from "./AddressSection";
import { CarrierSection } from "./CarrierSection";
import { checkCash, refreshOffer } from "./delivery";
import { GiftSection } from "./GiftSection";
import { loadAddresses } from "./homeAddress";
import { PaymentSection } from "./PaymentSection";
import { place } from "./place";
import "./order_details_ems.css";

/** Something that all who order now should know. */
async function showNotice(): Promise<void> {
  const switches = await siteData.switches();
  if (switches?.checkoutTextSwitch !== "Y") return;
  openBigPop(switches.promptTitle ?? "", switches.checkoutText ?? "");
}

const start = () =>
  load(() => {
    refreshOffer();
    checkCash();
  });

showNotice();
firstLoad(loadAddresses);
start();
loadCarrierNames();

render(
  <ConfirmationPage t={t} gifts={<GiftSection />} onLoad={start} onPlace={place}>
    <PaymentSection />
    <AddressSection />
    <CarrierSection />
  </ConfirmationPage>,
  document.body,
);
