/*
 * Checks readDoor on whole query strings against a small list of pages. The first table compares
 * the complete door; the second expects no launch and a fault that names the culprit.
 */
import { expect, test } from "vitest";
import { readDoor } from "./door";

/**
 * shopping_cart_frm is held by the module but is no window, while nothing_win has a window's name
 * but isn't listed: each fails a different half of the same check.
 */
const pages = ["index", "test", "shopping_cart_win", "shopping_cart_frm", "commodity_details_win"];

// Where both give lan, the JSON's en_GB wins over the address's ru_RU; phone and psw vanish from
// either source.
test.each([
  ["", { panel: true }],
  ["panel=no&system=android", { panel: false, system: "android" }],
  [
    "open=commodity_details_win&key1=M100101&user=9123456789",
    { panel: true, user: "9123456789", launch: { page: "commodity_details_win", params: { key1: "M100101" } } },
  ],
  [
    `open=shopping_cart_win&lan=ru_RU&params=${encodeURIComponent('{"list":[1],"lan":"en_GB"}')}`,
    { panel: true, launch: { page: "shopping_cart_win", params: { list: [1], lan: "en_GB" } } },
  ],
  [
    `open=shopping_cart_win&phone=9123456780&psw=his&params=${encodeURIComponent('{"phone":"9123456780","psw":"his"}')}`,
    { panel: true, launch: { page: "shopping_cart_win", params: {} } },
  ],
])("reads /?%s", (address, door) => {
  expect(readDoor(new URLSearchParams(address), pages)).toEqual(door);
});

test.each([
  ["open=nothing_win", "nothing_win"],
  ["open=shopping_cart_frm", "shopping_cart_frm"],
  ["open=shopping_cart_win&params={", "params"],
  ["open=shopping_cart_win&params=[1]", "params"],
  ["open=shopping_cart_win&system=palm", "palm"],
])("launches nothing for /?%s and says why", (address, named) => {
  const door = readDoor(new URLSearchParams(address), pages);
  expect(door.launch).toBeUndefined();
  expect(door.fault).toContain(named);
});
