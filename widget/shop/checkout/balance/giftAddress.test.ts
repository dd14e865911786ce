/*
 * Checks which text a gift address gets as its street: the detailed address with the flat, one
 * joined from the named parts, or the bare `address`, while the region code in `city` passes
 * through.
 */
import { expect, test } from "vitest";
import { giftAddressOf } from "./giftAddress";

const parts = { provinceName: "Тверская обл", cityName: "г Тверь", streetName: "ул Лесная", buildingName: "д 1" };

test.each([
  [{ ...parts, detailAddress: "г Тверь, ул Лесная, д 1", address: "кв 8" }, "г Тверь, ул Лесная, д 1 кв 8"],
  [{ ...parts, address: "кв 8" }, "Тверская обл, г Тверь, ул Лесная, д 1,кв 8"],
  [{ address: "ул Лесная, д 1, кв 8" }, "ул Лесная, д 1, кв 8"],
])("gifts go to the street of %j", (place, address) => {
  expect(giftAddressOf({ ...place, city: "69" })).toMatchObject({ address, city: "69" });
});
