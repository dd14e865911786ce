/** Whose stores the finder shows: those of the customer's place, of an address, of a province, or of a name. */
import { signal } from "@preact/signals";
import type { Position } from "../../../runtime";
import type { NearbyStore } from "../../records/stores";
import { app } from "../../script/app";
import type { Endpoint } from "../../script/backend/endpoint";
import * as api from "../../script/backend/endpoints";
import { latest, newDataRequest } from "../../script/backend/requests";
import type { AppEvents } from "../../script/contracts/events";
import { kAPP_AREA_VERSION } from "../../script/settings";
import { t } from "../../script/texts/ru_RU/near_storeList";
import { devicePlace, type NoPlace } from "../../shop/location/devicePlace";
import { metresBetween } from "../../shop/location/metresBetween";
import { placeAt } from "../../shop/location/placeAt";
import { positionOf } from "../../shop/location/position";
import { pickRegion } from "../../shop/regions/pickRegion";
import { regionIdByName, regionName } from "../../shop/regions/regions";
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
/** Where the address that the customer chose lies, if its record says so. */
let home: Position | undefined;
let searched = false;

/**
 * A wish is what the customer asks for: the stores around them, in a province, or of a name. They may ask for something
 * else before the answer is there. `newest` then gives nothing to the older wish, which stops at that point, so that its
 * stores can't replace the newer ones. That is why all that a wish waits for goes through `newest`.
 */
const newest = latest();
let lastWish: () => Promise<void>;

function fulfil(wish: typeof lastWish): void {
  lastWish = wish;
  stores.value = "loading";
  wish();
}

export const tryAgain = () => fulfil(lastWish);

/** A distance from the stand-in position is not the customer's: it counts from their address then, or is not shown. */
function fromHome(store: NearbyStore): NearbyStore {
  const position = positionOf(store);
  return { ...store, distance: home && position ? metresBetween(home, position) : Number.NaN };
}

interface Answer {
  found: NearbyStore[] | "failed";
  refusal?: string;
}

async function ask(endpoint: Endpoint<"gateway">, body: object, headers?: Record<string, string>): Promise<Answer> {
  const { latitude, longitude } = where.origin ?? usualOrigin;
  const standIn = Number(latitude) === usualOrigin.latitude && Number(longitude) === usualOrigin.longitude;
  const origin = { oriLatitude: where.origin?.latitude, oriLongitude: where.origin?.longitude };
  const reply = await newDataRequest(endpoint, {
    body: { ...body, productCode: "", productId: "", ...origin },
    headers,
    overlay: "none",
    refused: "return",
  });
  if (!reply?.success) return { found: "failed", refusal: reply?.msg };
  return { found: nearbyStores(reply.resp).map((store) => (standIn ? fromHome(store) : store)) };
}

const none = ({ found }: Answer) => found !== "failed" && found.length === 0;

function show(answer: Answer): void {
  stores.value = answer.found;
  if (answer.found !== "failed" && !none(answer)) setTimeout(showRatingPopup, 1000);
}

/** An empty answer is asked for once more, unless the province was found by its position. */
async function showNearby(tries: 1 | 2 = 2): Promise<void> {
  const answer = await newest(ask(api.querySpeedOthers, { address: where.address, areaId: where.areaId, type: 2 }));
  if (!answer) return;
  if (none(answer) && tries === 2) return showNearby(1);
  if (answer.refusal) app.toast(answer.refusal);
  show(answer);
}

function sayUnplaced(): void {
  placeText.value = t.Repositioning;
  regionText.value = t.HongKong;
}

async function withoutPosition(why: NoPlace): Promise<void> {
  sayUnplaced();
  if (ios) {
    app.host("showLocationNotice");
    where.areaId = usualArea;
  } else app.toast(t.seek_failed_new);
  if (ios || why === "refused") {
    where.origin = usualOrigin;
    return showNearby();
  }
  stores.value = "unplaced";
}

async function around(position: Position): Promise<void> {
  // The other edition has no geocoder to name the place.
  if (kAPP_AREA_VERSION !== "1") {
    regionText.value = t.pleaseChoose;
    stores.value = "unplaced";
    return;
  }
  const known = await newest(Promise.all([placeAt(position), provinceLists()]));
  if (!known) return;
  const [place, { all, withStores }] = known;
  if (!place) return show({ found: "failed" });
  if (place.address) {
    const [name = ""] = place.address.split(",");
    where.address = placeText.value = place.address;
    // "Москва, Россия", but elsewhere the province comes second: "Тверь, Тверская обл., Россия".
    where.areaId = regionIdByName(all, name) || regionIdByName(all, place.address);
    regionText.value = regionName(withStores, where.areaId) || regionText.value;
    return showNearby(1);
  }
  if (place.vicinity) {
    placeText.value = place.vicinity;
    regionText.value = t.pleaseChoose;
    stores.value = "unplaced";
    return;
  }
  sayUnplaced();
  where.origin = usualOrigin;
  return showNearby();
}

/** After so long without an answer the customer is offered the other ways; a later answer still counts. */
const patience = 12_000;

/** The position is kept even when the customer has asked for something else meanwhile. */
async function locate(): Promise<Position | NoPlace> {
  const place = await devicePlace({ ask: "location" });
  mayLocate = place !== "refused";
  if (typeof place === "object") where.origin = device = place;
  return place;
}

export const startLocation = () =>
  fulfil(async () => {
    const locating = locate();
    const tooLong = new Promise((resolve) => setTimeout(resolve, patience, "too long"));
    const first = await newest(Promise.race([locating, tooLong]));
    if (!first) return;
    if (first === "too long") stores.value = "unplaced";
    const place = await newest(locating);
    if (!place) return;
    stores.value = "loading";
    return typeof place === "object" ? around(place) : withoutPosition(place);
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

export async function takeAddress(address: NonNullable<AppEvents["newSelAddress"]>): Promise<void> {
  const { provinceName = "" } = address;
  const { all } = await neededLists();
  // Of a saved address this line is the flat.
  const place = address.addressId ? "" : address.address;
  const areaId = regionIdByName(all, provinceName) || regionIdByName(all, place);
  if (!areaId) return app.toast(t.seek_failed_new);
  addressId = address.addressId ?? "";
  home = positionOf(address);
  app.shared.set("addressId", addressId);
  where.areaId = areaId;
  where.address = placeText.value = provinceName;
  regionText.value = regionName(all, areaId);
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
  fulfil(async () => {
    const place = await newest(devicePlace());
    if (!place) return;
    const { latitude, longitude } = typeof place === "object" ? place : usualOrigin;
    where.origin = ios ? { latitude: String(latitude), longitude: String(longitude) } : { latitude, longitude };
    const headers = ios ? { Accept: "application/json" } : undefined;
    const answer = await newest(ask(api.searchStoreNameList, { displayName }, headers));
    if (!answer) return;
    if (answer.refusal !== undefined) app.toast(t.Search_fail, { place: "bottom" });
    else if (none(answer)) app.toast(t.noData);
    show(answer);
  });
}

export function openDetails({ code: storeId, displayName: storeName }: NearbyStore): void {
  openStore({ storeId, storeName, ...device, androidLocation: !ios && mayLocate ? "Y" : "N" });
  if (!searched) return;
  searched = false;
  app.host("gaEvent", { event: "storeLocatorSearchResult", ...report, eventLabel: { storeId, storeName } });
}
