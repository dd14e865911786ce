/** The store that the customer would collect from, and what it holds of this product. */

import { batch, signal } from "@preact/signals";
import type { PickupStock, ProductSummary } from "../../../records/goods";
import type { ChosenStore } from "../../../records/stores";
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { filled } from "../../../script/backend/filled";
import { latest, newDataRequest } from "../../../script/backend/requests";
import { belongingsSorted } from "../../../script/customer/pageOwner";
import { readShelf } from "../replies";
import { reportFindInStore } from "../reports";

const { key1: productCode = "", storeId, addressId, showAddress } = app.params("commodity_details_win");

/** A page opened from a store's own listing is bound to that store. */
export const entrance =
  storeId != null && addressId != null && showAddress != null ? { storeId, addressId, showAddress } : undefined;

/** Only the chooser tells a store's region. */
const knownBy = (storeId = "", storeName = ""): ChosenStore => ({
  storeId,
  storeName,
  provinceId: "",
  cityId: "",
  districtId: "",
});

/** Its `storeId` is "" while there is none; `stockStatus` is what the chooser said of its stock. */
export const store = signal<ChosenStore & { stockStatus?: string }>(knownBy(storeId ?? ""));
/** Nothing while it is not known of this very store. */
export const shelf = signal<PickupStock>();
export const shelfMissing = signal(false);

const newest = latest();

async function shelfOf(siteId: string): Promise<PickupStock | "missing"> {
  const body = { productCode, siteId, type: "PICKUP_DETAIL" };
  const options = { body, auth: false, overlay: "none", refused: "return", quiet: true } as const;
  const reply = await newDataRequest<PickupStock>(api.queryPickupStockDetail, options);
  return reply?.success && reply.resp[0] ? readShelf(reply.resp[0]) : "missing";
}

export async function askShelf(): Promise<void> {
  const siteId = store.value.storeId;
  shelfMissing.value = false;
  const answer = await newest(siteId ? shelfOf(siteId) : Promise.resolve(undefined));
  if (answer === "missing") shelfMissing.value = !shelf.value;
  else if (answer) shelf.value = answer;
}

function turnTo(next: typeof store.value): void {
  batch(() => {
    if (next.storeId !== store.value.storeId) shelf.value = undefined;
    store.value = next;
  });
  askShelf();
}

/** Every product page starts with the store chosen last. */
export async function restoreStore(): Promise<void> {
  await belongingsSorted();
  const code = app.shared.get("storeCode");
  if (code && !entrance) turnTo(knownBy(code, app.shared.get("storeName")));
}

/** Of interest is only why the store can't hand out this SKU. */
async function checkSku(skuCode: string, siteId: string): Promise<void> {
  const body = { productCode, distribution: "PICKUP", skuCode, siteId };
  const reply = await newDataRequest(api.Stock, { body, auth: false, refused: "return" });
  if (reply && !reply.success) app.toast(reply.msg, { ms: 2500 });
}

export function takeStore(sent: typeof store.value): void {
  if (entrance) return;
  const chosen = filled(knownBy(), sent);
  app.shared.set("storeCode", chosen.storeId);
  app.shared.set("storeName", chosen.storeName);
  turnTo(chosen);
}

/** The SKU for which this page has the chooser open; "" while no colour and size are chosen. */
let askedFor: string | undefined;
app.on("appear", () => {
  askedFor = undefined;
});

/** All product pages hear the chooser and take the store; what it says of the stock is about the opener's goods. */
export function takeChosen(sent: typeof store.value): void {
  takeStore(askedFor === undefined ? { ...sent, stockStatus: "" } : sent);
  if (askedFor && sent.storeId && !entrance) checkSku(askedFor, sent.storeId);
}

/** The answer comes as `backStoreInfo`. */
export async function selectStore(product: ProductSummary, sku: string, quantity: number): Promise<void> {
  if (sku) reportFindInStore(sku, product);
  await app.clearCache();
  const { provinceId: provinceCode, cityId: cityCode, districtId: districtCode } = store.value;
  const wish = { productCode: product.productCode, productId: sku, type: 2, quantity };
  askedFor = sku;
  app.open("near_store_win", { ...wish, provinceCode, cityCode, districtCode });
}
