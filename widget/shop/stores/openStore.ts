import { app } from "../../script/app";
import type { Pages } from "../../script/contracts/pages";

/**
 * Opens the details of a store, by its `code` or its `displayCode`. `longitude` and `latitude` are where a route
 * starts; on Android the map shows only with `androidLocation` "Y".
 */
export const openStore = (store: Pages["store_details_win"]): void => app.open("store_details_win", store);
