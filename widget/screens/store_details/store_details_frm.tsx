/** One store: where it is, the way there, its telephone, hours and collections. */
import { signal } from "@preact/signals";
import { render } from "preact";
import { useMemo } from "preact/hooks";
import type { StoreDetails } from "../../records/stores";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { t as finder } from "../../script/texts/ru_RU/near_storeList";
import { t } from "../../script/texts/ru_RU/store_details";
import { devicePlace } from "../../shop/location/devicePlace";
import { hourLines } from "../../shop/stores/nearbyStores";
import { StoreShapes } from "../../shop/stores/StoreCard";
import { storeMarkers } from "../../shop/stores/storeMarkers";
import { Empty } from "../../ui/loading/Empty";
import { Loaded } from "../../ui/loading/Loaded";
import { reading } from "../../ui/loading/reading";
import { MapBox } from "../../ui/MapBox";
import { Sign } from "../../ui/Sign";
import { salesScope } from "./salesScope";
import "./store_details.css";

/**
 * The longitude and latitude are the customer's, handed over by the opener. The store's own come
 * with the reply.
 */
const { storeId, longitude, latitude, androidLocation } = app.params("store_details_win");

/**
 * The pattern that `filled` lays under the reply: the texts that the page reads without asking
 * whether they are there.
 */
const blank: StoreDetails = { displayName: "", fullAddress: "", contactNumber: "", businessHours: "" };

/** The map needs the customer's position: Android's opener knows whether it may be used, iOS finds out. */
const mapWanted = signal(app.device.system === "ios" || androidLocation === "Y");

/**
 * Has three ends: a list with the store, an empty list, which shows the "not found" text, and
 * `undefined`, when there was no usable answer.
 */
const found = reading(async () => {
  // Without an id there is nothing to ask for, and the page says at once that no store was found.
  if (!storeId) return [];
  // With `refused: "return"` a refusal comes back as a reply, so its message can be shown here.
  // The store's id goes into the path.
  const options = { path: storeId, auth: false, overlay: "none", refused: "return" } as const;
  const reply = await newDataRequest(api.pointOfServiceInfo, options);
  if (!reply) return undefined;
  // `void` turns the toast's result into `undefined`, so a refusal ends like a missing reply and
  // not like an empty list.
  if (!reply.success) return void app.toast(reply.msg, { ms: 2500 });
  const stores = filled([blank], reply.resp);
  // On iOS the map is wanted from the start and taken away again if no position comes. Nothing
  // waits for this: the store is shown meanwhile. On Android the opener's answer stands.
  if (stores.length > 0 && app.device.system === "ios") {
    devicePlace().then((place) => {
      mapWanted.value = typeof place === "object";
    });
  }
  return stores;
});

/**
 * The route needs both ends. The check is against null and undefined only, because 0 is a real
 * coordinate; without the customer's position a toast asks for it instead. A store without
 * coordinates is passed on with empty texts.
 */
function showRoute(store: StoreDetails): void {
  if (longitude == null || latitude == null) app.toast(t.openGps);
  else app.host("mapInfo", { longitude, latitude, storeLon: store.longitude ?? "", storeLat: store.latitude ?? "" });
}

/**
 * Whatever the store lacks leaves out its part: no marker means no map, no number means no call
 * button, and empty hours or collections mean no card.
 */
function Store({ store }: { store: StoreDetails }) {
  // Kept for as long as the store is the same, so a redraw after `mapWanted` changes doesn't hand
  // the map a new list of markers.
  const markers = useMemo(() => storeMarkers([store]), [store]);
  const scope = salesScope(store);
  return (
    <>
      {mapWanted.value && markers[0] && <MapBox height={300} centre={markers[0]} markers={markers} />}
      <section class="card store-head">
        <h1>{store.displayName}</h1>
        <p>{store.fullAddress}</p>
        <b>{store.contactNumber}</b>
        <div class="store-actions">
          <button type="button" class="button second" onClick={() => showRoute(store)}>
            <Sign of="route" />
            {t.route_navigation}
          </button>
          {store.contactNumber && (
            <a class="button second" href={`tel:${store.contactNumber}`}>
              <Sign of="phone" />
              {t.Dialing}
            </a>
          )}
        </div>
      </section>
      {store.businessHours && (
        <section class="card">
          <h2 class="heading">{t.business_Hours}</h2>
          {hourLines(store.businessHours).map((line) => (
            <p key={line}>{line}</p>
          ))}
        </section>
      )}
      {scope && (
        <section class="card">
          <h2 class="heading">{t.sales_scope}</h2>
          <p class="quiet">{scope}</p>
        </section>
      )}
    </>
  );
}

// Only the first store of the list is drawn, since the page is asked for a single id.
render(
  <main>
    <Loaded from={found} shape={<StoreShapes />} empty={<Empty sign="pin">{finder.not_found}</Empty>}>
      {([store]) => store && <Store store={store} />}
    </Loaded>
  </main>,
  document.body,
);
