import type { NearbyStore } from "../../records/stores";
import { filled } from "../../script/backend/filled";

const blank: NearbyStore = {
  code: "",
  displayCode: "",
  displayName: "",
  state: "",
  city: "",
  district: "",
  fullAddress: "",
  address: "",
  businessHours: "",
  contactNumber: "",
  distance: Number.NaN,
  notice: "",
  isPickup: "",
  supportSpeedFlag: "",
  shopStatus: "",
  pickupLimit: "",
  siteStock: Number.NaN,
  skuExpressStock: Number.NaN,
  stockLevel: "",
};

/** The stores of a reply, with every field there. */
export const nearbyStores = (resp: unknown): NearbyStore[] => filled([blank], resp);

/** "999m", "1.2km" */
export const distanceText = (metres: number): string =>
  metres < 1000 ? `${Math.trunc(metres)}m` : `${(metres / 1000).toFixed(1)}km`;

/** Opening hours come as one text, their parts joined by commas. */
export const hourLines = (hours: string): string[] => hours.split(/[,，]/).filter((part) => part.trim());
