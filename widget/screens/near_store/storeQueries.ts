/** What the chooser asks the back end about the stores of its product. */
import type { Position } from "../../../runtime";
import type { StockLevelThresholds } from "../../records/goods";
import type { NearbyStore } from "../../records/stores";
import { app } from "../../script/app";
import type { Endpoint } from "../../script/backend/endpoint";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { siteData } from "../../script/backend/siteData";
import type { Thresholds } from "../../shop/stock/stockLevel";
import { nearbyStores } from "../../shop/stores/nearbyStores";

const params = app.params("near_store_win");
const productCode = params.productCode ?? "";
/**
 * "" means that no SKU is chosen. The region query, the thresholds and the wording on the cards
 * all depend on that.
 */
export const productId = params.productId ?? "";

/** The customer's position, as the back end wants it. */
export type Origin = Record<keyof Position, string>;

/**
 * A refusal has no stores either, so look at `refused` before taking an empty list for "none
 * here".
 */
export interface Found {
  refused: boolean;
  stores: NearbyStore[];
}

/**
 * Three outcomes stay apart: undefined for no reply, `refused` for a reply without success, and
 * otherwise the stores, perhaps none. `explainRegion` and `search` choose their words by the last
 * two.
 */
async function ask(endpoint: Endpoint<"gateway">, body: object): Promise<Found | undefined> {
  const options = { body, auth: false, overlay: "none", refused: "return" } as const;
  const reply = await newDataRequest(endpoint, options);
  return reply && { refused: !reply.success, stores: reply.success ? nearbyStores(reply.resp) : [] };
}

/**
 * With a SKU the stock is asked for by `skuCode` and the origin is not sent. Without one
 * `productId` goes out as "", along with the origin, whose fields are undefined until the customer
 * has been located.
 */
function atLevel(type: "4" | "3", areaId: string, from: Origin | undefined): Promise<Found | undefined> {
  if (productId) return ask(api.querySites, { areaId, type, productCode, skuCode: productId });
  const origin = { oriLatitude: from?.latitude, oriLongitude: from?.longitude };
  return ask(api.queryOthers, { areaId, type, productCode, productId, ...origin });
}

/** The area is taken for a district first, then for a city. */
export async function storesIn(areaId: string, from: Origin | undefined): Promise<Found | undefined> {
  const narrow = await atLevel("4", areaId, from);
  // Just an accepted but empty answer leads to the second request. A refusal or a missing reply is
  // returned as it is, since asking at city level would hide it.
  return narrow && !narrow.refused && narrow.stores.length === 0 ? atLevel("3", areaId, from) : narrow;
}

export const storesNamed = (displayName: string, from: Origin | undefined): Promise<Found | undefined> =>
  ask(api.searchStoreNameList, {
    displayName,
    productCode,
    productId,
    oriLongitude: from?.longitude,
    oriLatitude: from?.latitude,
  });

export async function readThresholds(): Promise<Thresholds | undefined> {
  // These values stand where the file has none: 1 for the lower threshold, but NaN for the upper,
  // which can't be assumed. A file with just a lower threshold of 3 therefore gives undefined, not
  // half a pair.
  const blank: StockLevelThresholds = { lowStock_moreThan: 1, highStock_moreThan: Number.NaN };
  const file = filled(blank, await siteData.fileAsNamed(api.stocklevelJson));
  const [low, high] = [Number(file.lowStock_moreThan), Number(file.highStock_moreThan)];
  return Number.isNaN(high) ? undefined : { low, high };
}

/** Has the back end confirm the store; nothing when it doesn't, and the customer has been told why. */
export async function confirmedStock(storeId: string): Promise<{ stock: number | "" } | undefined> {
  const body = { productId, productCode, distribution: "PICKUP", storeId };
  const reply = await newDataRequest<{ stock?: number }>(api.checkInventory, { body, auth: false });
  // `??` keeps a count of 0, where `||` would turn it into "". The object is truthy even without a
  // count, so `choose` takes the store as confirmed.
  return reply && { stock: reply.resp[0]?.stock ?? "" };
}
