/** The search for the stores that have the chosen SKU, by name, position and city. */
import { signal } from "@preact/signals";
import type { StoreStockEntry } from "../../records/stores";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { t as fixed } from "../../script/texts/fixed/stores";
import { t } from "../../script/texts/ru_RU/commodity_details";
import { t as addresses } from "../../script/texts/ru_RU/new_address";
import { pickRegion } from "../../shop/regions/pickRegion";
import { storeAreas } from "../../shop/regions/regionFiles";
import { areaTree, type Region } from "../../shop/regions/regions";
import { reader } from "../../ui/loading/reading";
import { goods } from "./goods";
import { origin } from "./nearMe";

export const storeName = signal("");
/** The province stays when the city is cleared: the picker opens on it again. */
export const region = signal<{ province?: Region; city?: Region }>({});
/** Nothing before the first search, while one runs, and after one that failed. */
export const found = signal<StoreStockEntry[]>();
/** Some search has found stores. */
export const hadResults = signal(false);

const { progress, read } = reader();

export { progress };

/**
 * The shape that each store of a reply is read into; `distance` is not in it and may be missing.
 */
const store: StoreStockEntry = {
  displayCode: "",
  displayName: "",
  fullAddress: "",
  contactNumber: "",
  businessHours: "",
  offlineStock: 0,
};

/**
 * Undefined while the goods are not loaded and while no full pair of colour and size is chosen.
 */
const chosenSku = () => goods.value.value?.choice.sku.value?.productId;

/**
 * Searches with whatever the signals hold at the moment of the call, so a change of name, position
 * or city counts from the next search on.
 */
export async function queryStore(): Promise<void> {
  const sku = chosenSku();
  if (!sku) return app.toast(t.choseSizeColor);
  // The area and its type go together: with a city its id is sent with type 3, without one both
  // are empty.
  const areaId = region.value.city?.id ?? "";
  const body = {
    productCode: sku,
    displayName: storeName.value,
    oriLatitude: origin.value.latitude,
    oriLongitude: origin.value.longitude,
    page: 1,
    pageSize: 100,
    areaId,
    type: areaId ? 3 : "",
  };
  // Old stores must not stand under new conditions. After a failure the value stays undefined and
  // `progress` tells what happened.
  found.value = undefined;
  const reply = await read(() => newDataRequest(api.searchStoreWithStock, { body, auth: false }));
  if (!reply) return;
  const [first] = filled({ stockInfo: [{ result: [store] }] }, reply.resp[0]).stockInfo;
  if (!first) app.toast(fixed.no_results);
  // No first entry gives an empty list rather than undefined, which is how the page tells a search
  // without stores from one that has not ended.
  found.value = first?.result ?? [];
  // Never set back, so the region box stays when a later search in some city finds nothing, and
  // the customer can still clear or change the city.
  if (found.value.length > 0) hadResults.value = true;
}

/**
 * A missing file and an empty one both end in a toast and undefined, which `chooseCity` takes as a
 * reason to read again.
 */
async function readCities(): Promise<Region[] | undefined> {
  const areas = await storeAreas(api.queryNewStoreCity);
  return areas?.length ? areaTree(areas, "codes") : void app.toast(addresses.get_address_fail);
}

/**
 * Starts as the module loads, so the first tap on the picker usually finds the tree ready.
 */
let cities = readCities();

export async function chooseCity(): Promise<void> {
  if (!chosenSku()) return app.toast(t.choseSizeColor);
  // A file that did not come is asked for again at each tap.
  cities = cities.then((tree) => tree ?? readCities());
  // The retry is chained to the kept promise, so two quick taps wait for the same read instead of
  // starting two.
  const tree = await cities;
  if (!tree) return;
  // After `clearRegion` this is the province's id and an empty text, so the picker still knows the
  // province.
  const selected = [region.value.province?.id ?? "", region.value.city?.id ?? ""];
  const texts = { ok: t.queding, cancel: t.cancel, failed: addresses.get_data_fail };
  const [province, city] = (await pickRegion({ tree, columns: 2, selected, ...texts })) ?? [];
  // A picker closed without a choice leaves region and results untouched.
  if (!city) return;
  region.value = { province, city };
  await queryStore();
}

/**
 * Does not search: the stores on the page stay until the next query, which then goes out without
 * an area.
 */
export function clearRegion(): void {
  region.value = { province: region.value.province };
}
