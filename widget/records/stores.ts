import type { Flag } from "./envelope";

/** A store as the store queries give it. Counts and distance are `NaN` where the reply has none. */
export interface NearbyStore {
  code: string;
  displayCode: string;
  displayName: string;
  /** Codes of province, city and district. */
  state: string;
  city: string;
  district: string;
  fullAddress: string;
  address: string;
  businessHours: string;
  contactNumber: string;
  /** Metres from the position sent. */
  distance: number;
  notice: string;
  longitude?: number | string;
  latitude?: number | string;
  isPickup: Flag | "";
  supportSpeedFlag: Flag | "";
  /** "ONLINE" for a store in service. */
  shopStatus: string;
  /** "Y": pick-up runs; "N": it is suspended. */
  pickupLimit: string;
  /** Pieces of what was asked for, in the store and in the warehouse. */
  siteStock: number;
  skuExpressStock: number;
  /** The back end's own word for the stock; it counts only without `siteStock`. */
  stockLevel: string;
}

export interface StoreDetails {
  displayName: string;
  fullAddress: string;
  contactNumber: string;
  businessHours: string;
  longitude?: number | string;
  latitude?: number | string;
  /** The collections that it sells. */
  men?: Flag;
  women?: Flag;
  kids?: Flag;
  baby?: Flag;
  maternity?: Flag;
}

/** A store of the search by SKU. */
export interface StoreStockEntry {
  displayCode: string;
  displayName: string;
  fullAddress: string;
  contactNumber: string;
  businessHours: string;
  /** Metres; null or "null" where there is no distance. */
  distance?: number | string | null;
  offlineStock: number;
}

/** What a store can do for a customer who entered the shop through it. Only "N" says no. */
export interface SiteAvailability {
  /** "ONLINE" for a store in service. */
  siteStatus?: string;
  pickupAvailable?: Flag;
  pickupFlag?: Flag;
  pickupLimit?: Flag;
  /** Same-day delivery. */
  supportSpeedFlag?: Flag;
  topspeedFlag?: Flag;
}

/** The store that the product page is given. */
export interface ChosenStore {
  storeId: string;
  storeName: string;
  provinceId: string;
  cityId: string;
  districtId: string;
}
