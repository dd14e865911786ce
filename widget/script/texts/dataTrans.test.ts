/*
 * Checks which brace places `dataTrans` fills, which it leaves alone, and that a value goes in
 * exactly as it is.
 */
import { expect, test } from "vitest";
import { dataTrans } from "./dataTrans";

// A value is not searched again, so "{b}" put in for `a` stays, and "$&" stays literal because the
// replacement is a function. In "{} {день} {a-b}" nothing matches: the pattern wants at least one
// character, and its `\w` knows neither Cyrillic letters nor a hyphen, even though `день` has a
// value.
test.each([
  ["не больше {num}", { num: 3 }, "не больше 3"],
  ["{day1} и { day2}", { day1: 4, day2: "5" }, "4 и 5"],
  ["{a}{b}", { a: "{b}", b: "$&" }, "{b}$&"],
  ["{} {день} {a-b}", { день: 1 }, "{} {день} {a-b}"],
  ["Сохранено", undefined, "Сохранено"],
  ["", undefined, ""],
])("%s", (text, data, filled) => {
  expect(dataTrans(text, data)).toBe(filled);
});
