import type { ShippingAddress } from "../../../records/customer";

export interface Region {
  code: string;
  name: string;
}

/** Counts for customers whose address we don't know. */
export const usualRegion: Region = { code: "810000", name: "" };

/** Where the goods go: the region of the default address. */
export function freightRegion(addresses: readonly Pick<ShippingAddress, "isDefault" | "stateCode" | "stateName">[]) {
  const home = addresses.findLast((address) => address.isDefault === "Y");
  return home ? { code: home.stateCode, name: home.stateName } : usualRegion;
}
