import { expect, test } from "vitest";
import { displayNumber, plainNumber, wireNumber } from "./phone";

test.each([
  ["+7 912 345-67-89", "9123456789", "(912) 345-67-89"],
  ["+7 (912) 345 - 67 - 89 ", "9123456789", "(912) 345-67-89"],
  ["（912）3456789", "9123456789", "(912) 345-67-89"],
  ["(912) 345-67-8", "912345678", "912345678"],
  ["89123456789", "89123456789", "89123456789"],
  ["912345678x", "912345678x", "912345678x"],
  ["+7", "+7", "+7"],
  ["", "", ""],
])("%j is the number %j, shown as %j", (typed, plain, shown) => {
  expect(plainNumber(typed)).toBe(plain);
  expect(displayNumber(plain)).toBe(shown);
});

test("goes out with the country's code", () => expect(wireNumber(plainNumber("(912) 345-67-89"))).toBe("+79123456789"));
