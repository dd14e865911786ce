import type { Rank } from "../../records/listing";

export type SortButton = "overall" | "new" | "sales" | "price";

interface Sorting {
  rank: Rank;
  /** What the next tap on the price gives: the direction outlives other sorts. */
  nextByPrice: "priceDesc" | "priceAsc";
}

export const firstSorting: Sorting = { rank: "overall", nextByPrice: "priceDesc" };

export function sorted(sorting: Sorting, button: SortButton): Sorting {
  if (button !== "price") return { ...sorting, rank: button };
  const rank = sorting.nextByPrice;
  return { rank, nextByPrice: rank === "priceDesc" ? "priceAsc" : "priceDesc" };
}
