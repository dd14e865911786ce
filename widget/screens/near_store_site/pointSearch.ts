/** The points on the map, and the ways to move the place round which they are searched. */
import { signal } from "@preact/signals";
import type { MapView, Position } from "../../../runtime";
import type { PickPoint } from "../../records/addresses";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import type { AppEvents } from "../../script/contracts/events";
import { signedIn } from "../../script/session";
import { t as fixed } from "../../script/texts/fixed/stores";
import { t } from "../../script/texts/ru_RU/near_store_site";
import { asSent, bookLine } from "../../shop/addresses/addressLine";
import { devicePlace } from "../../shop/location/devicePlace";
import { placeAt } from "../../shop/location/placeAt";
import { type Degrees, moscowCentre, positionOf } from "../../shop/location/position";
import { positionOfAddress } from "../../shop/location/positionOfAddress";
import { pointsAround } from "../../shop/points/pointsAround";
import { reader } from "../../ui/loading/reading";

const params = app.params("near_store_site_win");
const opened = positionOf(params);

/** Nothing until the first answer. */
export const points = signal<PickPoint[]>();
export const centre = signal<Position>(opened ?? moscowCentre);
/** What the place is called. */
export const addressText = signal(params.fullAddress || fixed.moscow);
export const map = signal<MapView>();

const { progress, read } = reader();

export { progress };

progress.value = "loading";

/** The back end has always had this one in texts. */
const fallback: Degrees = { latitude: String(moscowCentre.latitude), longitude: String(moscowCentre.longitude) };

let last: Degrees = opened ? params : moscowCentre;
/** Counts the customer's wishes: a position that comes after a newer one was made is of no use. */
let wishes = 0;

/** The map moves to the nearest point, unless it is to stay where it is. */
export async function searchRound(place: Degrees, view?: "stays"): Promise<void> {
  wishes++;
  last = place;
  const { latitude, longitude } = place;
  const found = await read(() => pointsAround(api.selectRoundPoints, { latitude, longitude }));
  if (!found) return;
  points.value = found;
  scrollTo(0, 0);
  if (found.length === 0) app.toast(t.noSite, { ms: 3000 });
  if (!view) centre.value = positionOf(found[0] ?? place) ?? centre.peek();
}

export const searchAgain = () => searchRound(last);

export const searchRoundCentre = () => searchRound(map.peek()?.centre() ?? fallback);

const tellLocated = (defaultProvince = "") =>
  app.events.send("amapGetLocation", { defaultProvince, defaultCity: "", defaultArea: "" });

/** A customer's parcel goes near their address, wherever they are now; who is not signed in has only the device. */
export async function start(): Promise<void> {
  if (signedIn()) searchAgain();
  const found = await devicePlace({ ask: "gps", seconds: app.device.system === "android" ? 3 : 10 });
  const position = typeof found === "string" ? undefined : found;
  if (!position && found !== "late") tellLocated();
  if (wishes === 0) await searchRound(position ?? fallback);
}

export async function searchRoundDevice(): Promise<void> {
  const wish = ++wishes;
  const position = await devicePlace();
  if (wish !== wishes) return;
  if (typeof position === "string") {
    await app.alert(t.open_location, t.confirm, t.hint_info);
    return app.close();
  }
  centre.value = position;
  searchRound(position, "stays");
  const place = await placeAt(position);
  if (place) tellLocated(place.address);
  if (place?.address && last === position) addressText.value = place.address;
}

async function searchRoundAddress(chosen: AppEvents["newSelAddress"]): Promise<void> {
  if (!chosen) return searchRoundDevice();
  const wish = ++wishes;
  // An address that was typed by hand has no position of its own.
  const place = positionOf(chosen) ? chosen : await positionOfAddress(bookLine(chosen, asSent), chosen);
  if (wish !== wishes) return;
  if (place === "unknown") app.toast(t.modification_hints1, { ms: 3000 });
  if (!place || place === "unknown") return;
  app.shared.set("addressId", chosen.addressId);
  addressText.value = chosen.addressId ? bookLine(chosen) : chosen.address;
  await searchRound(place);
}

export function chooseAddress(): void {
  app.events.on("newSelAddress", searchRoundAddress);
  app.open("new_choice_address_win", { addressId: "" });
}
