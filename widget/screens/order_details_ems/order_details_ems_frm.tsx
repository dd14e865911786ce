import { render } from "preact";
import { firstLoad } from "../../script/session";
import { siteData } from "../../script/siteData";
import { ConfirmationPage } from "../../shop/checkout/ConfirmationPage";
import { loadCarrierNames } from "../../shop/checkout/carrierNames";
import { load } from "../../shop/checkout/confirmation";
import { AddressSection } from "./AddressSection";
import { CarrierSection } from "./CarrierSection";
import { checkCash, refreshOffer } from "./delivery";
import { placing } from "./firstTouch";
import { GiftSection } from "./GiftSection";
import { loadAddresses } from "./homeAddress";
import { PaymentSection } from "./PaymentSection";
import { texts } from "./texts";
import "./order_details_ems.css";

/** Something that all who order now should know. */
async function showNotice(): Promise<void> {
  const switches = await siteData.switches();
  if (switches?.checkoutTextSwitch !== "Y") return;
  const { openBigPop } = await import("../../ui/notice");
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
  <ConfirmationPage t={texts} gifts={<GiftSection />} onLoad={start} onPlace={async () => (await placing()).place()}>
    <PaymentSection />
    <AddressSection />
    <CarrierSection />
  </ConfirmationPage>,
  document.body,
);
