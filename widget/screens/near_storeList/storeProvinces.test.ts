/*
 * Pins down which provinces are listed for the stores' codes, and how names are sorted by letter.
 */
import { expect, test } from "vitest";
import { byLetter, provincesOf } from "./storeProvinces";

/**
 * Ids count from "0" in the order given, so "А", "Б", "В" get "0", "1", "2".
 */
const named = (...names: string[]) => names.map((name, at) => ({ id: String(at), name }));

test("a province stands once, where its first store does; an unknown one not at all", () => {
  // "2" finds "В", "9" matches no id, "0" finds "А", and the second "2" is dropped as a duplicate.
  expect(provincesOf(["2", "9", "0", "2"], named("А", "Б", "В")).map(({ name }) => name)).toEqual(["В", "А"]);
});

test("the second word's capital gives the order, equals keep theirs, and other names come last", () => {
  // "Ё" must sort between "Е" and "Ж". "область" begins with a small letter and "Z" is not in the
  // alphabet, so both names join "Чувашия" at the end in their given order.
  const provinces = named("Край Ж", "Край Ё", "Область Ея", "Город Еа", "Чувашия", "Тверская область", "Край Z");
  expect(byLetter(provinces).map(({ name }) => name)).toEqual([
    "Область Ея",
    "Город Еа",
    "Край Ё",
    "Край Ж",
    "Чувашия",
    "Тверская область",
    "Край Z",
  ]);
});
