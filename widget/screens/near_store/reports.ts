/** What the host's analytics hear of the store chooser. */
import { app } from "../../script/app";

const eventCategory = "product page";

/**
 * A search that finds nothing is reported twice: first as a search, then with the "0 search terms"
 * action.
 */
export const reportSearch = (eventAction: "find in store - search" | "find in store - 0 search terms", name: string) =>
  app.host("gaEvent", { event: "find_in_store_search", eventCategory, eventAction, eventLabel: name });

/**
 * The action text is the same as for a search; `event` tells them apart.
 */
export const reportDetails = (name: string) =>
  app.host("gaEvent", { event: "findInStore", eventCategory, eventAction: "find in store - search", eventLabel: name });
