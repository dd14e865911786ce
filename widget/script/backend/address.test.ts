/*
 * Checks how `endpointAddress` joins server, path, segments, language and query, and which
 * segments `leavesPath` reports. The operations come from the real table, so a changed path in it
 * fails here too.
 */
import { expect, test } from "vitest";
import { type Completion, endpointAddress, leavesPath } from "./address";
import type { Endpoint } from "./endpoint";
import * as api from "./endpoints";

// The completion may be left out of a row and is then empty. For `promotionList` the segment
// follows the "=" directly, and the language still goes before the "?".
test.each<[string, Endpoint, Completion?]>([
  ["data/cms-mobile-date.json", api.pictureJson],
  ["data/city/77.json", api.cdnCity, { path: "77.json" }],
  ["data/ru_RU/provinces.json", api.cdnProvince],
  ["data/ru_RU/store/ru_RU/city.json", api.storeCity],
  ["cart/cart/getCartCount/ru_RU", api.getCartCount],
  ["pelma-favorite-service/customer/favorite/insert/ru_RU", api.addToCollection],
  ["pelma-favorite-service/customer/favorite/delete/u1/ru_RU", api.delOneFromCollection, { path: "u1" }],
  [
    "pelma-promotion-service/h/sale/calculation/optionByProductCode/ru_RU?productCode=u1",
    api.promotionList,
    { path: "u1" },
  ],
  ["pelma-promotion-service/sale/coupon/exchange/json/ru_RU", api.exchangeCoupon, { path: "json" }],
  ["pelma-promotion-service/sale/coupon/exchange/%20a%2Fb%3Fc%20/ru_RU", api.exchangeCoupon, { path: " a/b?c " }],
  ["pelma-od-service/order/queryForUserOrders/1/10/ru_RU", api.queryForUserOrders, { path: [1, 10] }],
  [
    "pelma-od-service/order/selectAppOrder/ru_RU?from=1%20%26%202&to=3",
    api.selectAppOrder,
    { query: { from: "1 & 2", to: 3 } },
  ],
])("%s", (address, endpoint, completion = {}) => {
  expect(endpointAddress(endpoint, completion, { language: "ru_RU" })).toBe(`/ru/estore/${address}`);
});

// `getLanguageUrl` returns a member address as it is, although a language is passed.
test("the member service has no language", () => {
  expect(endpointAddress(api.pswLogin, {}, { language: "ru_RU" })).toBe("/ru/ru_cms_api/api/member/login");
});

// Page parameters come as JSON from outside, and may be of any type.
test.each([
  ['".."', true],
  ['[1, "."]', true],
  ['[[".."], [".."], "cart"]', true],
  ['[[[".."]]]', true],
  ['["a..b", "../", "%2e%2e", 1.5]', false],
])("whether the segments %s lead out of their operation: %s", (json, leaves) => {
  // One level of nesting is flattened and the rest is turned into text by the encoding, so
  // `[[[".."]]]` is still written as "..". "../" becomes "..%2F" and "%2e%2e" becomes
  // "%252e%252e", which no longer count as dot segments.
  expect(leavesPath({ path: JSON.parse(json) })).toBe(leaves);
});
