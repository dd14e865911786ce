/*
 * Checks where the session query lands in a web shop address, which links get no address at all,
 * and how one query value is read.
 */
import { expect, test } from "vitest";
import { getQueryValue, webShopAddress } from "./links";

const shop = { base: "https://shop.example/ru/", own: ["https://shop.example"], query: "?ec=T" };

// In "/ru/estore/sale" the query goes in after "/ru/", and the slash is repeated behind it. Text
// before "@" is a user name, so that link's origin is other.example.
test.each([
  ["/home/pair", "https://shop.example/ru/?ec=T/home/pair"],
  ["/go?to=https://other.example/a/b", "https://shop.example/ru/?ec=T/go?to=https://other.example/a/b"],
  ["https://shop.example/ru/estore/sale?x=1", "https://shop.example/ru/?ec=T/estore/sale?x=1"],
  ["https://shop.example/sale", "https://shop.example/?ec=T/sale"],
  ["https://other.example/ru/sale", undefined],
  ["https://shop.example.other.example/ru/sale", undefined],
  ["https://shop.example@other.example/ru/sale", undefined],
  ["https://", undefined],
])("%s is shown at %s", (link, address) => {
  expect(webShopAddress(link, shop)).toBe(address);
});

test.each([
  ["/p?a=1&pid=M1&pid=M2", "M1"],
  ["/p?rapid=M1", ""],
  ["/pid=M1", ""],
])("the product of %s is %j", (link, code) => {
  expect(getQueryValue("pid", link)).toBe(code);
});
