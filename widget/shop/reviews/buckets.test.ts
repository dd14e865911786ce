/*
 * Checks how sameBucket compares the spans it reads from two labels, and that each non-empty entry
 * the review form offers for a department is found by at least one filter shown for it.
 */
import { expect, test } from "vitest";
import { filterBuckets } from "./filterBuckets";
import { sameBucket } from "./sameBucket";
import { wearer } from "./wearer";

// "До 50kg" reads as 0 to 50 and shares only the end 50 with "50~55кг", so they differ. "12~24
// месяцев" is 1 to 2 years, far from 12~19.
test.each([
  ["161~165см", "161~165cm", true],
  ["50~55кг", "51~55kg", true],
  ["50~55кг", "До 50kg", false],
  ["Under 150см", "150~155cm", false],
  ["150~160см", "156~160cm", true],
  ["28см", "28cm и выше", true],
  ["22см не полный", "22.5cm", false],
  ["12~24 месяцев", "12~19", false],
  ["", "До 60cm", false],
])("%s and %s: %s", (written, asked, same) => {
  expect(sameBucket(written, asked)).toBe(same);
});

const lists = [
  ["userHeight", "userHeight"],
  ["userWeight", "userWeight"],
  ["ageGroup", "ageGroup"],
  ["shoeSize", "sizeNo"],
] as const;

// "ЛЮДИ" is in no group of filterBuckets, so there gDeptValue decides. "УНИСЕКС" may find two: a
// span of 150~160 overlaps both 150~155cm and 156~160cm.
test.each([
  ["ЖЕНЩИНЫ", "", 1],
  ["ЛЮДИ", "МУЖЧИНЫ", 1],
  ["ДЕТИ", "", 1],
  ["МАЛЫШИ", "", 1],
  ["УНИСЕКС", "", 2],
])("whatever the form writes for %s, a filter finds", (sex, gDeptValue, atMost) => {
  // "Y" brings in the fixed shoe sizes; otherwise the empty list would leave every written size
  // unfound.
  const filters = filterBuckets({ sex, gDeptValue, isShoesOrSocks: "Y" }, []);
  for (const [field, filter] of lists) {
    for (const written of wearer(sex)[field].filter(Boolean)) {
      const finding = filters[filter].filter((asked) => sameBucket(written, asked));
      expect(finding.length, written).toBeGreaterThanOrEqual(1);
      expect(finding.length, written).toBeLessThanOrEqual(atMost);
    }
  }
});
