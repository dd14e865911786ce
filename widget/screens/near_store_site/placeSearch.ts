/** The small frames over the map: a search for places by name with its suggestions, and the search in the radius. */
import { effect } from "@preact/signals";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { latest, newDataRequest } from "../../script/backend/requests";
import { t } from "../../script/texts/ru_RU/near_store_site";
import { blankPlaces } from "../../shop/location/positionOfAddress";
import { mapEnd, openOverMap } from "../../shop/map/MapChooser";
import { addressText, searchRound, searchRoundCentre } from "./pointSearch";

/** Of the bar above the map. */
export const barHeight = 48;

const suggestions = "search_site_associate";
const newest = latest();

function closeSuggestions(): void {
  // An answer that is still to come must not open them again.
  newest(Promise.resolve());
  app.closeFrame(suggestions);
}

async function suggest(placeName: string): Promise<void> {
  if (!placeName) return closeSuggestions();
  const options = { body: { placeName }, auth: false, overlay: "none", reply: "bare" } as const;
  const reply = await newest(newDataRequest<unknown>(api.geoGoogleSearch, options));
  if (!reply) return;
  closeSuggestions();
  const { status, results } = filled(blankPlaces, reply);
  const storeNameList = results
    .map(({ name, geometry: { location } }) => ({ storeName: name, lat: location.lat, lng: location.lng }))
    .filter(({ lat, lng }) => !Number.isNaN(lat + lng));
  if (status !== "OK" || storeNameList.length === 0) return app.toast(t.modification_hints1, { ms: 3000 });
  // Four rows and their edge are all that fits on the map.
  const height = Math.min(4, storeNameList.length) * 44 + 1;
  openOverMap(suggestions, { down: barHeight + 42, height }, { params: { storeNameList } });
}

export function openPlaceSearch(): void {
  app.messages.on("searchStoreSite", ({ storeName }) => suggest(storeName));
  app.messages.on("StoreSiteBtn", searchRoundCentre);
  app.messages.on("searchStoreSiteKey", ({ storeName, lat, lng }) => {
    searchRound({ latitude: lat, longitude: lng });
    addressText.value = storeName;
    app.messages.send("searchStoreName", { storeName });
    closeSuggestions();
  });
  // Once the search has moved on in another way, they would only hide the map.
  addressText.subscribe(closeSuggestions);
  effect(() => {
    openOverMap("search_site_btn", { down: mapEnd(barHeight) - 80, x: 20, width: 136, height: 44 });
  });
  openOverMap("search_site", { down: barHeight }, { keep: true });
}
