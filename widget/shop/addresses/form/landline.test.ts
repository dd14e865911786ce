/*
 * Runs `landlineAfter` on one change of text at a time and compares both resulting fields, joined
 * by a space; emptied fields therefore read as " ".
 */
import { expect, test } from "vitest";
import { landlineAfter } from "./landline";

// With "849" and "5123456", the digit that makes it 84951234567 shows the 8 to be a prefix, so the
// split moves to 495 and 1234567.
test.each([
  ["", "", "areaCode", "49", "49 "],
  ["49", "", "areaCode", "495", "495 "],
  ["495", "", "areaCode", "4951", "495 1"],
  ["495", "", "areaCode", "4985", "495 "],
  ["495", "1234567", "areaCode", "4958", "495 1234567"],
  ["495", "1234567", "areaCode", "49", "49 1234567"],
  ["4", "1234567", "areaCode", "", " "],
  ["", "", "areaCode", "8 (495) 123-45-67", "495 1234567"],
  ["812", "7654321", "areaCode", "+7 495 123-45-67", "495 1234567"],
  ["495", "", "landline", "123-45-67", "495 1234567"],
  ["495", "", "landline", "8 495 123-45-67", "495 1234567"],
  ["849", "5123456", "landline", "51234567", "495 1234567"],
  ["812", "1234567", "landline", "12345678", "812 1234567"],
  ["849", "5123456", "landline", "51723456", "849 5123456"],
  ["48439", "2-12-34", "areaCode", "4843", "4843 2-12-34"],
] as const)("%s %s, and %s holds «%s»: %s", (areaCode, landline, at, text, expected) => {
  const after = landlineAfter({ areaCode, landline }, at, text);
  expect(`${after.areaCode} ${after.landline}`).toBe(expected);
});
