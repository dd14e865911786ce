/** The address in one line, as a suggestion or the address book gave it. */
import type { AddressSuggestion } from "../../../records/addresses";
import type { StoredAddress } from "./fields";

interface Part {
  id?: string | undefined;
  name: string;
}

/** The back end takes the text "null" for a part that a suggestion lacks. */
export interface ChosenAddress {
  line: string;
  /** How far the service knows the address; see `isHouse`. */
  level: string | number | undefined;
  region: Part;
  city: Part;
  street: Part;
  house: Part;
  /** A place that is no city; only a suggestion tells of it. */
  settlement?: { id: string; name: string };
  kladr: string;
  postcode: string;
  latitude: string;
  longitude: string;
}

export const isHouse = (chosen: ChosenAddress | undefined): boolean => String(chosen?.level) === "8";

export function fromSuggestion({ value, data }: AddressSuggestion): ChosenAddress {
  const part = (name: keyof typeof data, missing = "") => String(data[name] ?? missing);
  return {
    line: value.replaceAll('"', "'"),
    level: part("fias_level", "null"),
    region: { id: part("region_fias_id", "null"), name: part("region_with_type", "null") },
    city: { id: part("city_fias_id", "null"), name: part("city_with_type") },
    street: { id: part("street_fias_id", "null"), name: part("street_with_type") || "нет" },
    house: {
      id: part("house_fias_id", "null"),
      name: `${part("house_type")}${part("house")} ${part("block_type")}${part("block")}`,
    },
    settlement: { id: part("settlement_fias_id"), name: `${part("settlement_type")} ${part("settlement")}` },
    kladr: part("city_kladr_id", "null"),
    postcode: part("postal_code"),
    latitude: part("geo_lat"),
    longitude: part("geo_lon"),
  };
}

/** Without the ids of street and house: the back end keeps those that it has. */
export function fromStored(stored: StoredAddress): ChosenAddress {
  const [region, city, street, house] = [
    stored.provinceName ?? "",
    stored.cityName ?? "",
    stored.streetName ?? "",
    stored.buildingName ?? "",
  ];
  return {
    line: stored.detailAddress || [region, city, street, house].filter(Boolean).join(", "),
    level: stored.fiasLevel || undefined,
    region: { id: stored.state, name: region },
    city: { id: stored.city, name: city },
    street: { name: street },
    house: { name: house },
    kladr: stored.cityKladrId ?? "",
    postcode: stored.zipcode ?? "",
    latitude: "",
    longitude: "",
  };
}

/** The back end knows no settlements: one stands in for a missing city, and goes before the street's name. */
export function withSettlement({ city, street, settlement }: ChosenAddress): { city: Part; streetName: string } {
  const lacks = ({ id, name }: Part) => id === "null" || name === "null";
  if (!settlement || lacks(settlement)) return { city, streetName: street.name };
  const place = lacks(city) ? settlement : city;
  if (!settlement.id) return { city: place, streetName: street.name };
  const nameless = street.name === "" || street.name === "нет";
  return { city: place, streetName: nameless ? settlement.name : `${settlement.name} ${street.name}` };
}
