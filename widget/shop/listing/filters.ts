/** What the customer has chosen in the filter layer. It holds whether the last reply offers it or not. */
import type { ListingConditions } from "../../records/listing";
import { wholeNumber } from "../../ui/fields/wholeNumber";

export type FilterGroup = "sex" | "material" | "season" | "identity" | "size" | "color";

export interface Filters extends Record<FilterGroup, string[]> {
  /** The price bounds in whole roubles, or "". */
  low: string;
  high: string;
  /** The price band that was ticked last; typing leaves it. */
  band?: PriceBand;
}

export const noFilters: Filters = {
  sex: [],
  material: [],
  season: [],
  identity: [],
  size: [],
  color: [],
  low: "",
  high: "",
};

/** By the keys of their texts. */
export const priceBands = [
  { text: "baiwanyixia", low: "0", high: "1000" },
  { text: "yibai_199", low: "1000", high: "2000" },
  { text: "liangbai_299", low: "2000", high: "3000" },
  { text: "sanbaiyishang", low: "3000", high: "" },
] as const;

type PriceBand = (typeof priceBands)[number];

/** A second tap takes a value back; a sex is only ever added, until all is reset. */
export function withTapped(filters: Filters, group: FilterGroup, value: string): Filters {
  const chosen = filters[group];
  const takenBack = group !== "sex" && chosen.includes(value);
  return { ...filters, [group]: takenBack ? chosen.filter((other) => other !== value) : [...chosen, value] };
}

export function withBand(filters: Filters, band: PriceBand): Filters {
  if (filters.band === band) return { ...filters, low: "", high: "", band: undefined };
  return { ...filters, low: band.low, high: band.high, band };
}

/** The bound that a text in a price field means: whole roubles, "1 500,50" gives "1500". */
export const priceBound = (typed: string): string => wholeNumber(typed).slice(0, 9);

/** How many choices each tab holds. */
export const counts = ({ sex, material, season, identity, size, color, low, high }: Filters) => ({
  style: sex.length + material.length + season.length + identity.length,
  size: size.length,
  colour: color.length,
  price: low || high ? 1 : 0,
});

export const isFiltered = (filters: Filters): boolean => Object.values(counts(filters)).some(Boolean);

export function conditionsOf(filters: Filters, keyword: string, rank: ListingConditions["rank"]): ListingConditions {
  const { sex, color, size, material, season, identity, low, high } = filters;
  const priceRange = { low: Number(low), high: Number(high) };
  return { sex, color, size, material, insiteDescription: keyword, season, rank, identity, priceRange };
}
