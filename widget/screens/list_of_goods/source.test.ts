/*
 * Runs `listingRequest` over a table of page parameters and compares the chosen endpoint and the
 * whole body. Each row holds only what its source adds or changes; the paging and the shared
 * conditions are joined in the assertion.
 */
import { expect, test } from "vitest";
import type { Endpoint } from "../../script/backend/endpoint";
import * as api from "../../script/backend/endpoints";
import type { ListingParams } from "../../script/contracts/pages";
import { conditionsOf, noFilters } from "../../shop/listing/filters";
import { listingRequest } from "./source";

const conditions = conditionsOf({ ...noFilters, color: ["Синий"], high: "500" }, "шарф", "new");
/**
 * The empty address texts still count as given, which makes this a bound store.
 */
const store = { storeId: "1", addressId: "", showAddress: "" };
const bundle: ListingParams = { bind: "Y", productCodeList: ["A", "A"] };
/**
 * The blue colour of the conditions is expected to vanish in a bundle, while the repeated product
 * code stays repeated.
 */
const inBundle = { color: [], productCodeList: ["A", "A"] };

test.each<[string, ListingParams, Endpoint, object]>([
  ["nothing", {}, api.listOfGoods, {}],
  ["a store alone", { storeId: "1", category: "W", type: "1" }, api.listOfGoods, { storeCode: "1" }],
  ["a bound store", store, api.storeOfGoods, { storeCode: "1" }],
  ["a bundle", { ...store, ...bundle }, api.searchWithBindProductsAndConditions, inBundle],
  [
    "a category",
    { ...store, category: "W", type: "2" },
    api.searchWithCategoryCodeAndConditions,
    { categoryCode: "W" },
  ],
  [
    "a category and a bundle",
    { ...bundle, category: "W", type: "2" },
    api.searchWithCategoryCodeAndConditions,
    { ...inBundle, categoryCode: "W" },
  ],
])("opened with %s", (_, params, operation, own) => {
  // `own` comes last so that it can override the conditions. `toEqual` passes over undefined keys,
  // so the row "nothing" holds although its body has an undefined `storeCode`.
  expect(listingRequest(params, conditions, 2)).toEqual({
    operation,
    body: { pageInfo: { page: 2, pageSize: 16 }, ...conditions, ...own },
  });
});
