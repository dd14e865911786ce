/** What the address forms post. Each form sends some of the optional fields; see `shop/addresses/form/bodies.ts`. */
export interface AddressForm {
  consignee?: string;
  firstName: string;
  middleName: string;
  lastName: string;
  mobilenumber: string;
  fixednumber: string;
  /** "8" and the digits of the area, or "". */
  areaCode: string;
  nationalCode?: "";
  provinceName: string;
  cityName: string;
  streetName: string;
  buildingName: string;
  /** The flat. */
  address: string;
  zipcode: string;
  state?: string;
  city?: string;
  street?: string;
  building?: string;
  detailAddress?: string;
  fiasLevel?: string | number;
  cityKladrId?: string;
  longitude?: string;
  latitude?: string;
}

export type SavedAddress = AddressForm & { addressId: string };

type SuggestionPart =
  | "postal_code"
  | "city_kladr_id"
  | "region_fias_id"
  | "city_fias_id"
  | "street_fias_id"
  | "house_fias_id"
  | "region_with_type"
  | "city_with_type"
  | "street_with_type"
  | "house_type"
  | "house"
  | "block_type"
  | "block"
  | "settlement_fias_id"
  | "settlement_type"
  | "settlement"
  | "fias_level"
  | "geo_lat"
  | "geo_lon";

/** A row of the outside suggestion service; what the place lacks is null. */
export interface AddressSuggestion {
  value: string;
  data: Partial<Record<SuggestionPart, string | number | null>>;
}

/** A row of the back end's own search for cities, streets and houses; what it lacks is "". */
export interface AreaSuggestion {
  id: string;
  name: string;
  zip: string;
}

/** Where the device is, in place of a saved address. */
export interface LocationInfo {
  provinceName: string;
  cityName: string;
  districtName: string;
  /** The place in one line. */
  address: string;
  addressId: "";
  cityCode: string;
  districtCode: string;
  latitude: number;
  longitude: number;
}

/** A pick-up point or parcel locker. It travels from the back end through the map to the order as it came. */
export interface PickPoint {
  pointId: string | number;
  pointName?: string;
  displayName?: string;
  /** Spelt so by the back end. */
  detailAdress?: string;
  address?: string;
  /** Entries, in a text joined by commas. */
  workTime?: string | string[];
  /** Metres from where the search began. */
  distance?: number | string | null;
  latitude?: number | string;
  longitude?: number | string;
  description?: string;
  carrier?: string;
  cod?: string;
}

/** A place that the map service found by its name. */
export interface FoundPlace {
  storeName: string;
  lat: number;
  lng: number;
}
