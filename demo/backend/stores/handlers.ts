/** Finding stores: by area, by name, by what they have in stock. */
import { answer, type Handler, type Handlers, refuse } from "../call";
import { geocode } from "../places/geocoding";
import type { Sent } from "../sent";
import { type Store, storeOf, type World } from "../world";
import { ratingHandlers } from "./rating";
import { availability, distanceTo, fullAddress, nearbyStore, stockEntry, storeDetails } from "./records";

/** `type` 2 is a province, 3 a city, 4 a district. An area that nobody knows restricts nothing. */
function inArea(world: World, query: Sent): Store[] {
  const area = query.text("areaId");
  const known = [...world.provinces, ...world.towns].some(({ id }) => id === area);
  // `type` less 2 is the index into `region`: 3 compares the city at index 1. With a known area
  // but no numeric `type` the index is NaN, and no store matches.
  return world.stores.filter(({ region }) => !known || region[query.number("type") - 2] === area);
}

/**
 * Applied to both sides of the comparison, so "Королёв" and "королев" find each other. Lower case
 * comes first, which lets one replacement cover the capital letter too.
 */
const plain = (text: string) => text.trim().toLowerCase().replaceAll("ё", "е");

/** By `displayName`, a part of name or address; the nearest first. */
function search(world: World, query: Sent): Store[] {
  // A missing name becomes "", which every text includes, so the area alone then decides.
  const wanted = plain(query.text("displayName"));
  const away = (store: Store) => distanceTo(store, query) ?? Number.MAX_SAFE_INTEGER;
  return inArea(world, query)
    .filter((store) => plain(`${store.name} ${fullAddress(world, store)}`).includes(wanted))
    .sort((one, other) => away(one) - away(other));
}

const nearby: Handler = ({ world, body }) =>
  answer(search(world, body).map((store) => nearbyStore(world, store, body)));

export const storeHandlers: Handlers = {
  ...ratingHandlers,
  geoGoogleCode: geocode,

  querySites: nearby,
  queryOthers: nearby,
  querySpeedOthers: nearby,
  searchStoreNameList: nearby,
  allStoreJsonUrl: nearby,

  searchStoreWithStock: ({ world, body }) => {
    // Cutting after the sort keeps the nearest stores. `pageSize` has to be sent: NaN counts as 0
    // in `slice` and leaves nothing.
    const result = search(world, body)
      .slice(0, body.number("pageSize"))
      .map((store) => stockEntry(world, store, body));
    return answer(result.length > 0 ? [{ stockInfo: [{ result }] }] : []);
  },

  pointOfServiceInfo: ({ world, args: [id] }) => {
    // Either code will do here, whereas `getSiteBySiteId` looks up `code` alone and reports an
    // unknown store as offline instead of refusing.
    const store = world.stores.find(({ code, displayCode }) => id === code || id === displayCode);
    return store ? answer([storeDetails(world, store)]) : refuse("", "Магазин не найден.");
  },

  getSiteBySiteId: ({ world, args: [code = ""] }) => {
    const store = storeOf(world, code);
    return Response.json(store ? availability(store) : { siteStatus: "OFFLINE" });
  },
};
