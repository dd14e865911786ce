/*
 * Checks how region files are read, how a province is found by name or within an address, and how
 * a flat list of areas becomes a tree.
 */
import { expect, test } from "vitest";
import { areasOf, areaTree, namesOf, regionIdByName, regionName, regionsOf } from "./regions";

const regions = regionsOf(JSON.parse('{"x": "Крым", "70": "Томская область", "55": "Омская область"}')) ?? [];

test("whole numbers are walked first and rising, whatever the file's order", () => {
  // JavaScript walks keys that are whole numbers first and rising, so "x" comes last though the
  // file begins with it.
  expect(regions.map(({ id }) => id)).toEqual(["55", "70", "x"]);
  expect([regionName(regions, 70), regionName(regions, "1"), regionName(regions, undefined)]).toEqual([
    "Томская область",
    "",
    "",
  ]);
});

test.each([
  ["Алтай", "2"],
  ["Алтайский", "1"],
  ["Тыва", ""],
  ["", ""],
])("the id of «%s» is «%s»", (name, id) => {
  expect(regionIdByName(regionsOf({ 1: "Алтайский край", 2: "Алтай" }) ?? [], name)).toBe(id);
});

// The province has to win over a street or district that resembles another one, and a bare
// "Ростов" must not pass for "Ростовская".
test.each([
  ["Тверская обл", "69"],
  ["г Москва, ул Тверская", "77"],
  ["городской округ Тверь, Тверская обл., Россия", "69"],
  ["Красноярский р-н, Самарская обл., Россия", "63"],
  ["Красноярский муниципальный округ, Самарская обл., Россия", "63"],
  ["Ростов", ""],
  ["Респ Алтай, г Горно-Алтайск", "4"],
  ["Алтайский край, г Барнаул", "22"],
  ["Краснодарский край, г Сочи", ""],
])("«%s» lies in province «%s»", (place, id) => {
  // The kind of region stands before the name here but often after it in the addresses.
  // Краснодарский is left out on purpose: it must not be taken for Красноярский.
  const names = { 4: "Республика Алтай", 22: "Край Алтайский", 24: "Край Красноярский", 63: "Область Самарская" };
  const provinces = regionsOf({ ...names, 61: "Область Ростовская", 69: "Область Тверская", 77: "Город Москва" }) ?? [];
  expect(regionIdByName(provinces, place)).toBe(id);
});

test("a file of another form is no file", () => {
  expect([regionsOf([]), regionsOf("<html>"), areasOf({})]).toEqual([undefined, undefined, undefined]);
});

/**
 * Numbers and texts are mixed so that parent 69 has to find "69". Торжок (692) stands before Тверь
 * (691), which lets the two orders differ.
 */
const areas =
  areasOf([
    { value: 78, name: "Петербург", parent: null },
    { value: "69", name: "Тверская" },
    { value: "692", name: "Торжок", parent: 69 },
    { value: "691", name: "Тверь", parent: "69" },
  ]) ?? [];

test.each([
  ["file", ["Петербург:", "Тверская:Торжок,Тверь"]],
  ["codes", ["Тверская:Тверь,Торжок", "Петербург:"]],
] as const)("the tree in the order of the %s", (order, tree) => {
  // An array in a template is joined by commas, and a place without cities leaves nothing after
  // the colon.
  expect(areaTree(areas, order).map(({ name, sub = [] }) => `${name}:${sub.map((city) => city.name)}`)).toEqual(tree);
});

test("each code gets its name, an unknown one none", () => {
  expect(namesOf(areas, [69, "691", "", undefined])).toEqual(["Тверская", "Тверь", "", ""]);
});
