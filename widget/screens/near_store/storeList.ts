/** The stores on the chooser's map and in its list: those of a region, or those of a name. */
import { signal } from "@preact/signals";
import type { Position } from "../../../runtime";
import type { NearbyStore } from "../../records/stores";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/near_store";
import { devicePlace } from "../../shop/location/devicePlace";
import { placeAt } from "../../shop/location/placeAt";
import { moscowCentre, positionOf } from "../../shop/location/position";
import { openOverMap } from "../../shop/map/MapChooser";
import type { Thresholds } from "../../shop/stock/stockLevel";
import { reader } from "../../ui/loading/reading";
import { reportSearch } from "./reports";
import { hasCard } from "./storeOffer";
import { type Found, type Origin, productId, readThresholds, storesIn, storesNamed } from "./storeQueries";

const params = app.params("near_store_win");
export const quantity = Number(params.quantity) || 0;

interface StoreList {
  /** Each has a marker. */
  stores: NearbyStore[];
  cards: NearbyStore[];
  thresholds: Thresholds | undefined;
  /** Why there is no card. */
  why: string;
}

export const list = signal<StoreList>();
export const centre = signal(moscowCentre);
/** Where the customer is, if the device said so. */
export const customer = signal<Position>();
const { progress, read } = reader();

export { progress };

/** The back end gets this when the customer's place is unknown. */
const usualOrigin: Origin = { latitude: "55.755826", longitude: "37.6172999" };
let origin: Origin | undefined;
/** "" while the map service has given none. */
let placeName = "";

interface Query {
  ask(): Promise<Found | undefined>;
  /** Tells the customer that no store can be offered, and gives the words. */
  explain(found: Found): string;
}

let query: Query | undefined;

/** While a list that the customer asked for is on its way, header and search bar take no second wish. */
function shade(): void {
  app.messages.send("showWinShade", app.name);
  app.messages.send("showSearchShade");
}

function lighten(): void {
  app.messages.send("hideWinShade", app.name);
  app.messages.send("hideSearchShade");
}

async function run(asked: Query): Promise<void> {
  query = asked;
  list.value = undefined;
  const fromCustomer = origin !== usualOrigin;
  const answer = await read(async () => {
    const [found, thresholds] = await Promise.all([asked.ask(), productId ? readThresholds() : undefined]);
    return found && { found, thresholds };
  });
  if (query !== asked) return;
  lighten();
  openOverMap("search", {}, { keep: true });
  if (!answer) return;

  const stores = answer.found.stores.map((store) => (fromCustomer ? store : { ...store, distance: Number.NaN }));
  const cards = stores.filter((store) => hasCard(store, quantity));
  list.value = { stores, cards, thresholds: answer.thresholds, why: cards.length ? "" : asked.explain(answer.found) };
  centre.value = positionOf(stores[0] ?? {}) ?? centre.value;
  if (cards.length > 0 && placeName) app.toast(t.positioning_success);
}

function tell(text: string, how?: Parameters<typeof app.toast>[1]): string {
  app.toast(text, how);
  return text;
}

let regionWasEmpty = false;

function explainRegion({ refused }: Found): string {
  if (!productId && !refused) return tell(t.modification_hints1, { ms: 3000 });
  const text = regionWasEmpty ? t.modification_hints1 : t.modification_hints;
  regionWasEmpty = true;
  return tell(text);
}

const inRegion = (city: string): Query => ({ ask: () => storesIn(city, origin), explain: explainRegion });

export function showRegion(city: string): void {
  shade();
  run(inRegion(city));
}

export function search(name: string): void {
  if (!name) {
    app.toast(t.enter_shop_name);
    return;
  }
  reportSearch("find in store - search", name);
  shade();
  run({
    ask: () => storesNamed(name, origin),
    explain({ refused, stores }) {
      if (refused) return tell(t.search_failed, { place: "bottom" });
      if (stores.length === 0) reportSearch("find in store - 0 search terms", name);
      return tell(t.modification_hints1, { ms: 3000 });
    },
  });
}

export const askAgain = () => query && run(query);

/** Finds the customer, then the stores of the opener's city, unless they have picked a region meanwhile. */
export async function start(): Promise<void> {
  const place = await devicePlace({ ask: "gps" });
  if (typeof place === "object") {
    customer.value = place;
    if (!query) centre.value = place;
    origin = { latitude: place.latitude.toFixed(6), longitude: place.longitude.toFixed(6) };
    placeName = (await placeAt(place))?.address ?? "";
  }
  if (!placeName) origin = usualOrigin;
  app.events.send("amapGetLocation", { defaultProvince: placeName, defaultCity: "", defaultArea: "" });
  if (!query) await run(inRegion(params.cityCode ?? ""));
}
