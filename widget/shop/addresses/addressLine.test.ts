import { expect, test } from "vitest";
import { addressLine, addressWithFlat, asSent, bookLine, fullName } from "./addressLine";

const parts = { provinceName: "Москва", cityName: "Москва", streetName: "ул Тверская", buildingName: "д 1" };

test.each([
  ["in parts", { ...parts, address: "кв 5" }, "Москва, Москва, ул Тверская, д 1,кв 5", ""],
  ["without a flat", { ...parts, address: "-" }, "Москва, Москва, ул Тверская, д 1", ""],
  ["in one text", { ...parts, detailAddress: "г Москва, д 1", address: "кв 5" }, "г Москва, д 1", " кв 5"],
  ["with parts missing", { ...parts, cityName: "undefined", buildingName: "" }, "Москва, ул Тверская", ""],
])("an address %s", (_, place, line, flat) => {
  expect(addressLine(place)).toBe(line);
  expect(addressWithFlat(place)).toBe(line + flat);
});

test.each([
  ["д 7", "5", "д 7, 5"],
  ["д7 ", "5", "д7, 5"],
  ["д 7", "кв 5", "д 7 кв 5"],
  ["д 7А", "5", "д 7А 5"],
])("the house %j and the flat %j are shown as %j, and sent without a comma", (detailAddress, address, shown) => {
  for (const line of [addressWithFlat, bookLine]) {
    expect(line({ detailAddress, address })).toBe(shown);
    expect(line({ detailAddress, address }, asSent)).toBe(`${detailAddress} ${address}`);
  }
});

test("a name leaves no gap for a missing middle name", () => {
  expect(fullName({ lastName: "Пётр", firstName: "Орёл", middleName: "" })).toBe("Пётр Орёл");
});
