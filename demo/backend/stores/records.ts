/** A store in the forms that its queries give. */
import type { NearbyStore, SiteAvailability, StoreDetails, StoreStockEntry } from "../../../widget/records/stores";
import { metresBetween } from "../../../widget/shop/location/metresBetween";
import { townOf } from "../places/gazetteer";
import type { Sent } from "../sent";
import { pieces, warehouse } from "../stock";
import { flag, type Store, skusOf, type World } from "../world";

/** From farther away a distance says nothing. */
const horizon = 1_000_000;

/** From the position that a query carries, if it does. */
export function distanceTo(store: Store, query: Sent): number | undefined {
  const metres = metresBetween(
    { latitude: query.number("oriLatitude"), longitude: query.number("oriLongitude") },
    store,
  );
  return metres < horizon ? Math.round(metres) : undefined;
}

export const fullAddress = (world: World, store: Store): string =>
  `${townOf(world, store.region[1] ?? "")?.name}, ${store.address}`;

const card = (world: World, store: Store) => ({
  displayName: store.name,
  fullAddress: fullAddress(world, store),
  contactNumber: store.phone,
  businessHours: store.hours,
});

const position = (store: Store) => ({ longitude: Number(store.longitude), latitude: Number(store.latitude) });
const status = (store: Store) => (store.online ? "ONLINE" : "OFFLINE");

/** The stock is that of the SKU asked for, or without one of the whole product. */
export function nearbyStore(world: World, store: Store, query: Sent): Partial<NearbyStore> {
  const sku = query.text("skuCode") || query.text("productId");
  const skus = sku ? [sku] : skusOf(world, query.text("productCode")).map(({ id }) => id);
  const stockIn = (place: string) => skus.reduce((sum, id) => sum + pieces(world, id, place), 0);
  const [state, city, district] = store.region;
  return {
    ...card(world, store),
    ...position(store),
    code: store.code,
    displayCode: store.displayCode,
    state,
    city,
    district,
    address: store.address,
    notice: store.notice,
    distance: distanceTo(store, query),
    isPickup: flag(store.pickup),
    supportSpeedFlag: "N",
    pickupLimit: flag(!store.suspended),
    shopStatus: status(store),
    siteStock: stockIn(store.code),
    skuExpressStock: stockIn(warehouse),
    stockLevel: "",
  };
}

/** The query's `productCode` is a SKU id. */
export const stockEntry = (world: World, store: Store, query: Sent): StoreStockEntry => ({
  ...card(world, store),
  displayCode: store.displayCode,
  distance: distanceTo(store, query) ?? null,
  offlineStock: pieces(world, query.text("productCode"), store.code),
});

/** The best-stocked stores are the large ones, with room for every collection. */
export const storeDetails = (world: World, store: Store): StoreDetails => ({
  ...card(world, store),
  ...position(store),
  men: "Y",
  women: "Y",
  kids: flag(store.usualStock > 2),
  baby: flag(store.usualStock > 5),
  maternity: flag(store.usualStock > 5),
});

export const availability = (store: Store): SiteAvailability => ({
  siteStatus: status(store),
  pickupAvailable: flag(store.online),
  pickupFlag: flag(store.pickup),
  pickupLimit: flag(!store.suspended),
  supportSpeedFlag: "N",
  topspeedFlag: "N",
});
