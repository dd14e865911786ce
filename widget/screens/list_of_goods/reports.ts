/** What the host's analytics hear of the listing. */
import type { Rank } from "../../records/listing";
import { app } from "../../script/app";
import type { SortButton } from "../../shop/listing/sorting";

/**
 * These labels are what gets sent, and two differ from their keys: "overall" goes out as
 * "recommend" and "sales" as "stocks".
 */
const sortLabels = { overall: "recommend", new: "new", sales: "stocks", price: "price" };

/**
 * The event's name doubles as its action, so the two cannot drift apart.
 */
const used = (event: "filter" | "sort", eventLabel: string) => ({
  event,
  eventCategory: "category page or search page etc.",
  eventAction: event,
  eventLabel,
});

function clicked(place: "header" | "footer", eventLabel: string): void {
  app.host("gaEvent", { event: `${place} clicks`, eventCategory: "MB_search", eventAction: "Click", eventLabel });
}

/** Every tap on a sort button, also on the one in force. */
export const reportSortTap = (button: SortButton) => app.host("gaEvent", used("filter", sortLabels[button]));

/**
 * A price direction is sent only for the two price ranks. The header click follows for each rank,
 * so a change to "priceAsc" sends two events and one to "new" sends a single one.
 */
export function reportSorted(button: SortButton, rank: Rank): void {
  if (rank === "priceDesc") app.host("gaEvent", used("sort", "price high to low"));
  if (rank === "priceAsc") app.host("gaEvent", used("sort", "price low to high"));
  clicked("header", sortLabels[button]);
}

export function reportControl(control: "filter" | "view"): void {
  const label = control === "filter" ? "detail" : "display";
  // Only the filter control goes out through "gaEvent"; the view control takes "ga", though its
  // event is named "filter" too.
  app.host(control === "filter" ? "gaEvent" : "ga", used("filter", label));
  clicked("footer", label);
}

export const reportSearch = (keyword: string) => app.host("goodSearch", { time: Date.now(), keyword });
