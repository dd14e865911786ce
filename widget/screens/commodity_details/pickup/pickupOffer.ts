/** Whether this page offers collection from a store: to anybody, or at the store that it was entered through. */
import { signal } from "@preact/signals";
import type { ProductSummary, SpuStock } from "../../../records/goods";
import type { SiteAvailability } from "../../../records/stores";
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { newDataRequest } from "../../../script/backend/requests";
import { siteData } from "../../../script/backend/siteData";
import { askShelf, entrance, shelf, store } from "./pickupStore";
import { storeWays } from "./storeWays";

const switchedOn = signal(app.shared.get("storePickUpSwitch") === "Y");
// The window stores the switch while this page is starting.
siteData.switches().then((switches) => {
  switchedOn.value = switches?.storePickUpSwitch === "Y";
});

const entranceHandsOut = signal(false);

export const offersPickup = (product: ProductSummary): boolean =>
  entrance ? entranceHandsOut.value : switchedOn.value && product.isPickup === "Y";

/** At an entrance the store's shelf is all the stock there is: no warehouse stands behind it. */
export async function stockAtEntrance(product: ProductSummary): Promise<SpuStock | undefined> {
  const options = { path: store.value.storeId, reply: "bare", auth: false, overlay: "none", quiet: true } as const;
  const site = await newDataRequest<SiteAvailability>(api.getSiteBySiteId, options);
  if (!site) return undefined;
  const { pickup, sameDay } = storeWays(site, product);
  entranceHandsOut.value = pickup;
  const nothing: SpuStock = { hasStock: "Y", stock: 0, totalStock: 0, skuStocks: {}, expressSkuStocks: {} };
  if (!pickup && !sameDay) return nothing;
  await askShelf();
  return shelf.value && { ...nothing, totalStock: shelf.value.stock, skuStocks: shelf.value.skuPickupStocks };
}
