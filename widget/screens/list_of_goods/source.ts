/** Which products the page lists follows from its parameters: those of a category, a bundle, a store, or all. */
import type { ListingConditions, ListingQuery } from "../../records/listing";
import * as api from "../../script/backend/endpoints";
import type { ListingParams } from "../../script/contracts/pages";

export const pageSize = 16;

/** A bundle is narrowed by keyword and price alone. */
const unfiltered = { sex: [], color: [], size: [], material: [], season: [], identity: [] };

/** The store that the listing and its products are bound to. An empty text counts as given. */
export function boundStore({ addressId, showAddress, storeId }: ListingParams) {
  if (addressId === undefined || showAddress === undefined || storeId === undefined) return undefined;
  return { addressId, showAddress, storeId };
}

export function sourceOf(params: ListingParams): "category" | "bundle" | "boundStore" | "all" {
  if (params.category !== undefined && params.type === "2") return "category";
  if (params.bind === "Y") return "bundle";
  return boundStore(params) ? "boundStore" : "all";
}

const operations = {
  category: api.searchWithCategoryCodeAndConditions,
  bundle: api.searchWithBindProductsAndConditions,
  boundStore: api.storeOfGoods,
  all: api.listOfGoods,
};

export function listingRequest(params: ListingParams, conditions: ListingConditions, page: number) {
  const source = sourceOf(params);
  const bundle = params.bind === "Y";
  const { identity, priceRange, ...first } = { ...conditions, ...(bundle && unfiltered) };
  const body: ListingQuery = {
    pageInfo: { page, pageSize },
    ...first,
    ...((source === "boundStore" || source === "all") && { storeCode: params.storeId }),
    identity,
    priceRange,
    ...(bundle && { productCodeList: params.productCodeList }),
    ...(source === "category" && { categoryCode: params.category }),
  };
  return { operation: operations[source], body };
}
