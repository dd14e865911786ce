/*
 * Checks that `testjiami` and `jiemic` undo each other, and what both give for unusable input.
 */
import { expect, test } from "vitest";
import { jiemic, testjiami } from "./cipher";

test("a text comes back, and the same text is always enciphered alike", () => {
  const token = "0f8fad5b-d9cb-469f-a165-70867728950e";
  // The 36 bytes are padded to 48, which make 64 base64 characters.
  expect(testjiami(token)).toHaveLength(64);
  expect(testjiami(token)).toBe(testjiami(token));
  expect(jiemic(testjiami(token))).toBe(token);
  expect(jiemic(testjiami("Анна Ильина"))).toBe("Анна Ильина");
  // A full block gains another of padding: 32 bytes, 44 characters.
  expect(testjiami("1234567890123456")).toHaveLength(44);
});

test("an empty text has no cipher text", () => {
  expect([testjiami(""), testjiami(undefined)]).toEqual([undefined, undefined]);
});

test.each(["", "undefined", "not base64!", "AAAA", btoa("0123456789abcdef")])("%j deciphers to nothing", (stored) => {
  expect(jiemic(stored)).toBe("");
});
