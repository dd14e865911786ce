import { describe, expect, test } from "vitest";
import { afterTyping, displayNumber, isPhoneNumber, plainNumber, usualNumber, wireNumber } from "./phone";

test.each([
  ["+7 912 345-67-89", "9123456789", "(912) 345-67-89"],
  ["+7 (912) 345 - 67 - 89 ", "9123456789", "(912) 345-67-89"],
  ["（912）3456789", "9123456789", "(912) 345-67-89"],
  ["\u202a+7 912 345\u201167\u201389\u202c", "9123456789", "(912) 345-67-89"],
  ["+7\u202a+7\u00a0912 3456789", "9123456789", "(912) 345-67-89"],
  ["8 912 345 67 89", "9123456789", "(912) 345-67-89"],
  ["79123456789", "9123456789", "(912) 345-67-89"],
  ["+7 8 912 345 67 89", "9123456789", "(912) 345-67-89"],
  ["8 800 555 35 35", "8005553535", "(800) 555-35-35"],
  ["8005553535", "8005553535", "(800) 555-35-35"],
  ["7 701 234 56 78", "7012345678", "(701) 234-56-78"],
  ["8912345678", "8912345678", "8912345678"],
  ["(912) 345-67-8", "912345678", "912345678"],
  ["+375 29 123 45 67", "375291234567", "375291234567"],
  ["912345678x", "912345678", "912345678"],
  ["+7", "", ""],
])("%j is the number %j, shown as %j", (typed, plain, shown) => {
  expect(plainNumber(typed)).toBe(plain);
  expect(displayNumber(plain)).toBe(shown);
});

test("goes out with the country's code", () => expect(wireNumber(plainNumber("(912) 345-67-89"))).toBe("+79123456789"));

test.each([
  ["+7-9123456789", "+79123456789"],
  ["9123456789", "+79123456789"],
  ["8495-1234567", "+74951234567"],
  ["+85291234567", "+85291234567"],
  ["", ""],
])("the stored number %j is shown as %j", (stored, shown) => expect(usualNumber(stored)).toBe(shown));

/** Types key by key where "|" stands, or over what stands between two of them; "<" deletes backwards. */
function type(field: string, keys: string[], write: typeof wireNumber): string {
  const [ahead = "", selected = "", behind = selected] = field.split("|");
  const over = field.split("|").length === 3;
  let before = field.replaceAll("|", "");
  let [start, end] = [ahead.length, over ? before.length - behind.length : ahead.length];
  for (const key of keys) {
    if (key === "<" && start === end) start--;
    const put = key === "<" ? "" : key;
    const typed = { text: before.slice(0, start) + put + before.slice(end), caret: start + put.length };
    const { text, caret } = afterTyping(before, typed, write);
    before = text;
    start = end = caret;
  }
  return `${before.slice(0, start)}|${before.slice(start)}`;
}

describe("typed into a field", () => {
  test.each([
    ["+7|", "9123456789", "+79123456789|"],
    ["+7|", "89123456789", "+79123456789|"],
    ["+7|", "79123456789", "+79123456789|"],
    ["+7|", "+7 (912) 345-67-89", "+79123456789|"],
    ["+7|", "84951234567", "+74951234567|"],
    ["+7|", "88005553535", "+78005553535|"],
    ["|+79120000000|", "89123456789", "+79123456789|"],
    ["+79123456789|", "0", "+79123456789|"],
    ["+7912|3456789", "0", "+7912|3456789"],
    ["+7849|5123456", "7", "+7849|5123456"],
    ["+7912|456789", "3", "+79123|456789"],
    ["+7891|456789", "23", "+79123|456789"],
    ["+79123|456789", "<", "+7912|456789"],
    ["+7|912", "<", "+7|912"],
    ["+|7912", "<", "+7|912"],
    ["|+7912", "0", "+70|912"],
    ["|+7912|", "<", "+7|"],
    ["+85291234567|", "<", "+7|"],
    ["|+85291234567|", "89123456789", "+79123456789|"],
  ])("%s, the keys %s: %s", (field, keys, expected) => expect(type(field, [...keys], wireNumber)).toBe(expected));

  test.each([
    ["|", "89123456789", "(912) 345-67-89|"],
    ["|", "+79123456789", "(912) 345-67-89|"],
    ["(912) 345-|67-89", "<", "(912) 345|-67-89"],
    ["(912) 345|-67-89", "<", "91234|6789"],
    ["91234|6789", "5", "(912) 345|-67-89"],
    ["(912) 345|-67-89", "0", "(912) 345|-67-89"],
  ])("of the sign-in: %s, the keys %s: %s", (field, keys, expected) => {
    expect(type(field, [...keys], displayNumber)).toBe(expected);
  });

  test.each([
    ["+7|", "8 912 345-67-89", "+79123456789|"],
    ["|+7", "+7 912 345-67-89", "+79123456789|"],
    ["|+79120000000|", "\u202a+79123456789\u202c", "+79123456789|"],
    ["|+79120000000|", "89123456789", "+79123456789|"],
  ])("%s, pasted %j: %s", (field, pasted, expected) => expect(type(field, [pasted], wireNumber)).toBe(expected));

  test("the browser's completion may leave the caret in front", () => {
    expect(afterTyping("+7", { text: "+79123456789", caret: 0 }, wireNumber).text).toBe("+79123456789");
  });

  test("the prefix is told from a number only by its eleventh digit", () => {
    expect(["8912345678", "7912345678", "8495123456"].map(isPhoneNumber)).toEqual([false, false, true]);
  });
});
