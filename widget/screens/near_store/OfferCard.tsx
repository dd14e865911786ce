/** A store that the customer may collect from: a tap opens its details, its button chooses it. */
import type { NearbyStore } from "../../records/stores";
import { app } from "../../script/app";
import { t as fixed } from "../../script/texts/fixed/stores";
import { t } from "../../script/texts/ru_RU/near_store";
import { answerOnce } from "../../shop/map/MapChooser";
import { distanceText, hourLines } from "../../shop/stores/nearbyStores";
import { openStore } from "../../shop/stores/openStore";
import { StoreCard } from "../../shop/stores/StoreCard";
import "./near_store.css";
import { oneAtATime } from "../../script/oneAtATime";
import { reportDetails } from "./reports";
import { customer } from "./storeList";
import type { StoreOffer } from "./storeOffer";
import { confirmedStock } from "./storeQueries";

interface Offered {
  store: NearbyStore;
  offer: StoreOffer;
}

/**
 * `stock` is the count that the back end has just confirmed, or "" when it confirmed the store
 * without giving one.
 */
type Answer = (offered: Offered, stock: number | "") => void;

/**
 * A level other than "transfer" gives "N", and so does an offer without a level, as when no
 * thresholds came. The confirmed count is not passed on here.
 */
const toCart: Answer = ({ store: { displayName, code }, offer }) =>
  app.events.send("selStoreName", { displayName, code, noStockPickup: offer.level === "transfer" ? "Y" : "N" });

/**
 * `stockStatus` repeats the words on the card, which are "" when no SKU is chosen or the
 * thresholds are lacking.
 */
const toProduct: Answer = ({ store, offer }, stock) =>
  app.events.send("backStoreInfo", {
    storeName: store.displayName,
    storeId: store.code,
    stockStatus: offer.text,
    stock,
    provinceId: store.state,
    cityId: store.city,
    districtId: store.district,
  });

/** Nothing when no opener waits for one. */
const answer = [toCart, toProduct][Number(app.params("near_store_win").type) - 1];

/**
 * Made once for the module, so the cards share it. Wrapped inside `OfferCard`, it would be made
 * anew at each render and know nothing of a check begun from another card.
 */
const checkStock = oneAtATime(confirmedStock);

async function choose(offered: Offered, answer: Answer): Promise<void> {
  const { button } = offered.offer;
  // Grey buttons get here too: `aria-disabled`, unlike `disabled`, lets the click through, so that
  // the tap can tell the reason.
  if (button !== "active") {
    return app.toast(button === "suspended" ? t.suspend_service : t.not_goods_itself, { place: "bottom" });
  }
  const confirmed = await checkStock(offered.store.code);
  // Without a confirmation the opener hears nothing, and the chooser stays as it is.
  if (confirmed) answerOnce(() => answer(offered, confirmed.stock));
}

function openDetails(store: NearbyStore): void {
  reportDetails(store.displayName);
  // With no position from the device, the store's own coordinates stand in for the customer's.
  const { longitude, latitude } = customer.value ?? store;
  openStore({ storeId: store.code, storeName: store.displayName, longitude, latitude, androidLocation: "Y" });
}

export function OfferCard({ store, offer }: Offered) {
  const { displayName, fullAddress, businessHours, contactNumber, distance } = store;
  // There is no button when the opener's `type` picks no answer ("1" is the cart, "2" the
  // product), or when the back end's word for the stock or for pick-up is unknown.
  const button = answer && offer.button && (
    <button
      type="button"
      class="button second choose-store"
      aria-disabled={offer.button !== "active"}
      onClick={() => choose({ store, offer }, answer)}
    >
      {t.choice}
    </button>
  );
  // `distance` is NaN when the stores were asked for from the usual origin. NaN >= 0 is false, so
  // the line is left out then, while a distance of 0 is shown.
  return (
    <StoreCard
      above={offer.text && <p class={`store-level ${offer.level ?? ""}`}>{offer.text}</p>}
      name={
        <button type="button" class="whole-card" onClick={() => openDetails(store)}>
          {displayName}
        </button>
      }
      notice={store.notice}
      distance={distance >= 0 && fixed.distance + distanceText(distance)}
      beside={button}
    >
      <p>{t.address + fullAddress}</p>
      {businessHours && <p class="quiet hours">{[t.business_hours, ...hourLines(businessHours)].join("\n")}</p>}
      {contactNumber && <p class="quiet">{t.contact_number + contactNumber}</p>}
    </StoreCard>
  );
}
