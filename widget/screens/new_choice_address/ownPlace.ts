/** Where the device is, as a place to search round. */
import { signal } from "@preact/signals";
import type { LocationInfo } from "../../records/addresses";
import { app } from "../../script/app";
import type { AppEvents } from "../../script/contracts/events";
import { t } from "../../script/texts/ru_RU/new_choice_address";
import { devicePlace } from "../../shop/location/devicePlace";
import { placeAt } from "../../shop/location/placeAt";

export const ownPlace = signal<LocationInfo | "locating" | "unknown">("locating");

const unnamed = { defaultProvince: "", defaultCity: "", defaultArea: "" };
const unknown = { defaultProvince: "province", defaultCity: "city", defaultArea: "district" };

async function find(): Promise<LocationInfo | undefined> {
  const position = await devicePlace({ ask: "gps" });
  if (typeof position === "string") return void app.toast(t.please_open_location);
  const place = await placeAt(position);
  if (!place) return undefined;
  const { address } = place;
  app.events.send("amapGetLocation", address ? unnamed : unknown);
  if (!address) return void app.toast(t.please_open_location);
  // "Москва, Россия": the store finder looks the first part up among its provinces.
  const [provinceName = ""] = address.split(",");
  const unsaid = { cityName: "", districtName: "", cityCode: "", districtCode: "" };
  return { provinceName, ...unsaid, address, addressId: "", ...position };
}

/** Who knows the region better than the found line tells it, says so. */
function takeRegion({ province, city, area, cCode, aCode }: AppEvents["unifiedData"]): void {
  const place = ownPlace.peek();
  if (typeof place === "string") return;
  const names = { provinceName: province, cityName: city, districtName: area };
  ownPlace.value = { ...place, ...names, cityCode: cCode, districtCode: aCode };
}

let underWay: Promise<LocationInfo | undefined> | undefined;

/** One search at a time: who asks meanwhile shares its answer. */
export function locate(): Promise<LocationInfo | undefined> {
  ownPlace.value = "locating";
  underWay ??= find().then((place) => {
    underWay = undefined;
    ownPlace.value = place ?? "unknown";
    if (place) app.events.next("unifiedData").then(takeRegion);
    return place;
  });
  return underWay;
}
