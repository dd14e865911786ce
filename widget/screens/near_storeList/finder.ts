/** Whose stores the finder shows: those of the customer's place, of an address, of a province, or of a name. */
import { signal } from "@preact/signals";
import type { Position } from "../../../runtime";
import type { NearbyStore } from "../../records/stores";
import { app } from "../../script/app";
import type { Endpoint } from "../../script/backend/endpoint";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { kAPP_AREA_VERSION } from "../../script/settings";
import { t } from "../../script/texts/ru_RU/near_storeList";
import { devicePlace, type NoPlace } from "../../shop/location/devicePlace";
import { placeAt } from "../../shop/location/placeAt";
import { pickRegion } from "../../shop/regions/pickRegion";
import { regionIdByName } from "../../shop/regions/regions";
import { nearbyStores } from "../../shop/stores/nearbyStores";
import { openStore } from "../../shop/stores/openStore";
import { showRatingPopup } from "../../shop/stores/showRatingPopup";
import { neededLists, provinceLists } from "./provinceLists";
import { byLetter } from "./storeProvinces";

/** `unplaced`: the customer has to say where to look. */
export const stores = signal<NearbyStore[] | "loading" | "failed" | "unplaced">("loading");
export const placeText = signal("");
export const regionText = signal("");

const ios = app.device.system === "ios";
/** What the back end expects where there is no position, and on iOS no area. */
const usualOrigin: Position = { latitude: 32.05908626224195, longitude: 118.62788681381366 };
const usualArea = "810200";

/** What the query for nearby stores is made of. */
const where: { address: string; areaId: string; origin?: Record<keyof Position, number | string> } = {
  address: "",
  areaId: "",
};
let device: Position | undefined;
let mayLocate = false;
let addressId = "";
let searched = false;

/** Tells whether the customer has asked for nothing else since. */
type Current = () => boolean;
let turn = 0;
let lastWish: (current: Current) => Promise<void>;

function fulfil(wish: typeof lastWish): void {
  const mine = ++turn;
  lastWish = wish;
  stores.value = "loading";
  wish(() => mine === turn);
}

export const tryAgain = () => fulfil(lastWish);

function ask(endpoint: Endpoint<"gateway">, body: object, headers?: Record<string, string>) {
  const origin = { oriLatitude: where.origin?.latitude, oriLongitude: where.origin?.longitude };
  return newDataRequest(endpoint, {
    body: { ...body, productCode: "", productId: "", ...origin },
    headers,
    overlay: "none",
    refused: "return",
    resp: "optional",
  });
}

function show(reply: Awaited<ReturnType<typeof ask>>): void {
  stores.value = reply?.success ? nearbyStores(reply.resp) : "failed";
  if (reply?.success && reply.resp.length > 0) setTimeout(showRatingPopup, 1000);
}

/** An empty answer is asked for once more, unless the province was found by its position. */
async function showNearby(current: Current, tries: 1 | 2 = 2): Promise<void> {
  const reply = await ask(api.querySpeedOthers, { address: where.address, areaId: where.areaId, type: 2 });
  if (!current()) return;
  if (reply?.success && reply.resp.length === 0 && tries === 2) return showNearby(current, 1);
  if (reply && !reply.success) app.toast(reply.msg);
  show(reply);
}

function sayUnplaced(): void {
  placeText.value = t.Repositioning;
  regionText.value = t.HongKong;
}

async function withoutPosition(why: NoPlace, current: Current): Promise<void> {
  sayUnplaced();
  if (ios) {
    app.host("showLocationNotice");
    where.areaId = usualArea;
  } else app.toast(t.seek_failed_new);
  if (ios || why === "refused") {
    where.origin = usualOrigin;
    return showNearby(current);
  }
  stores.value = "unplaced";
}

async function around(position: Position, current: Current): Promise<void> {
  // The other edition has no geocoder to name the place.
  if (kAPP_AREA_VERSION !== "1") {
    regionText.value = t.pleaseChoose;
    stores.value = "unplaced";
    return;
  }
  const [place, { all, withStores }] = await Promise.all([placeAt(position), provinceLists()]);
  if (!current()) return;
  if (!place) return show(undefined);
  if (place.address) {
    const [name = ""] = place.address.split(",");
    where.address = place.address;
    where.areaId = regionIdByName(all, name);
    placeText.value = place.address;
    regionText.value = withStores.findLast((province) => province.name.includes(name))?.name ?? regionText.value;
    return showNearby(current, 1);
  }
  if (place.vicinity) {
    placeText.value = place.vicinity;
    regionText.value = t.pleaseChoose;
    stores.value = "unplaced";
    return;
  }
  sayUnplaced();
  where.origin = usualOrigin;
  return showNearby(current);
}

/** After so long without an answer the customer is offered the other ways; a later answer still counts. */
const patience = 12_000;

export const startLocation = () =>
  fulfil(async (current) => {
    const waiting = setTimeout(() => {
      if (current()) stores.value = "unplaced";
    }, patience);
    const place = await devicePlace({ ask: "location" });
    clearTimeout(waiting);
    mayLocate = place !== "refused";
    if (typeof place === "object") where.origin = device = place;
    if (!current()) return;
    stores.value = "loading";
    return typeof place === "object" ? around(place, current) : withoutPosition(place, current);
  });

export async function chooseProvince(): Promise<void> {
  const tree = byLetter((await neededLists()).withStores);
  if (tree.length === 0) return;
  const [province] = (await pickRegion({ tree, columns: 1, ok: t.done, cancel: t.cancel, failed: t.res_fail })) ?? [];
  if (!province) return;
  regionText.value = province.name;
  where.areaId = province.id;
  fulfil(showNearby);
}

export const chooseAddress = () => app.open("new_choice_address_win", { addressId });

export async function takeAddress(address: { provinceName?: string; addressId?: string }): Promise<void> {
  const { provinceName = "" } = address;
  const areaId = regionIdByName((await neededLists()).all, provinceName);
  if (!areaId) return;
  addressId = address.addressId ?? "";
  app.shared.set("addressId", addressId);
  where.areaId = areaId;
  where.address = placeText.value = regionText.value = provinceName;
  fulfil(showNearby);
}

const report = { eventCategory: "store locator", eventAction: "store search" };

export function search(displayName: string): void {
  if (!displayName) {
    app.toast(t.enter_shop_name);
    return;
  }
  app.host("gaEvent", { event: "storeLocatorSearch", ...report, eventLabel: displayName });
  searched = true;
  fulfil(async (current) => {
    const place = await devicePlace();
    if (!current()) return;
    const { latitude, longitude } = typeof place === "object" ? place : usualOrigin;
    where.origin = ios ? { latitude: String(latitude), longitude: String(longitude) } : { latitude, longitude };
    const reply = await ask(api.searchStoreNameList, { displayName }, ios ? { Accept: "application/json" } : {});
    if (!current()) return;
    if (reply && !reply.success) app.toast(t.Search_fail, { place: "bottom" });
    else if (reply?.resp.length === 0) app.toast(t.noData);
    show(reply);
  });
}

export function openDetails({ code: storeId, displayName: storeName }: NearbyStore): void {
  openStore({ storeId, storeName, ...device, androidLocation: !ios && mayLocate ? "Y" : "N" });
  if (!searched) return;
  searched = false;
  app.host("gaEvent", { event: "storeLocatorSearchResult", ...report, eventLabel: { storeId, storeName } });
}
