/*
 * Checks the addresses that `endpointAddress` builds for operations looked up by their key in
 * `endpoints`.
 */
import { expect, test } from "vitest";
import { type Completion, endpointAddress } from "./address";
import { type EndpointKey, endpoints } from "./endpoints";

// Each row holds a key, what completes the address, and the expected rest of it. The rows cover
// data files with and without a language folder, one and several path segments, a path that ends
// in a query, and text that has to be encoded.
test.each<[EndpointKey, Completion, string]>([
  ["pictureJson", {}, "data/cms-mobile-date.json"],
  ["cdnCity", { path: "77.json" }, "data/city/77.json"],
  ["cdnProvince", {}, "data/ru_RU/provinces.json"],
  ["storeCity", {}, "data/ru_RU/store/ru_RU/city.json"],
  ["getCartCount", {}, "cart/cart/getCartCount/ru_RU"],
  ["addToCollection", {}, "pelma-favorite-service/customer/favorite/insert/ru_RU"],
  ["delOneFromCollection", { path: "u1" }, "pelma-favorite-service/customer/favorite/delete/u1/ru_RU"],
  [
    "promotionList",
    { path: "u1" },
    "pelma-promotion-service/h/sale/calculation/optionByProductCode/ru_RU?productCode=u1",
  ],
  ["exchangeCoupon", { path: "json" }, "pelma-promotion-service/sale/coupon/exchange/json/ru_RU"],
  ["exchangeCoupon", { path: " a/b?c " }, "pelma-promotion-service/sale/coupon/exchange/%20a%2Fb%3Fc%20/ru_RU"],
  ["queryForUserOrders", { path: [1, 10] }, "pelma-od-service/order/queryForUserOrders/1/10/ru_RU"],
  [
    "selectAppOrder",
    { query: { from: "1 & 2", to: 3 } },
    "pelma-od-service/order/selectAppOrder/ru_RU?from=1%20%26%202&to=3",
  ],
])("%s %j lies at %s", (key, completion, path) => {
  // The rows leave out `/ru/estore/`, which is added here to each of them.
  expect(endpointAddress(endpoints[key], completion, { language: "ru_RU" })).toBe(`/ru/estore/${path}`);
});

// This stands apart from the table because the address has another prefix and ends without
// `ru_RU`.
test("the member service has no language", () => {
  expect(endpointAddress(endpoints.pswLogin, {}, { language: "ru_RU" })).toBe("/ru/ru_cms_api/api/member/login");
});
