/** A landline stands in two fields, behind a fixed "8": the area code, and the number in that area. */
import { plainNumber } from "../../account/phone";
import type { Fields } from "./fields";

type Landline = Pick<Fields, "areaCode" | "landline">;

const longest = { areaCode: 3, landline: 7 };

const split = (digits: string): Landline => ({
  areaCode: digits.slice(0, longest.areaCode),
  landline: digits.slice(longest.areaCode),
});

const isWhole = (digits: string) => digits.length === longest.areaCode + longest.landline;

/**
 * Both fields once `text` stands in one of them. A whole number may be pasted into either, or typed on from the first
 * into the second; whether it began with the country's prefix shows only at its end. A full field takes no further digit.
 */
export function landlineAfter(before: Landline, at: keyof Landline, text: string): Landline {
  const digits = plainNumber(text);
  if (isWhole(digits)) return split(digits);
  // A stored part may be longer than any that is typed today, and is deleted digit by digit.
  if (digits.length <= longest[at] || digits.length < plainNumber(before[at]).length) {
    return at === "areaCode" && !digits ? split("") : { ...before, [at]: digits };
  }
  if (!digits.startsWith(before[at])) return before;
  if (at === "areaCode") return before.landline ? before : split(digits);
  const whole = plainNumber(before.areaCode + digits);
  return isWhole(whole) ? split(whole) : before;
}
