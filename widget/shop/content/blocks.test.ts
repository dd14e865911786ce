/*
 * Checks which sections become picture blocks, how two corner points become a rectangle, and when
 * a period counts as running.
 */
import { expect, test } from "vitest";
import { isInDate, readBlocks } from "./blocks";

test("the first five sections are shown in the file's order, and targets that are not set lead nowhere", () => {
  const banner = { componentType: "banner", urlPath: "/a.jpg", url: "null", link: "/a" };
  // Only the first zone survives: the second has no target, and the third has no corners, so its
  // size is 0 by 0.
  const zones = [
    { leftTopSpot: "10,20", rightBottomSpot: "110,70", link: "/z" },
    { leftTopSpot: "0,0", rightBottomSpot: "5,5", link: null },
    { link: "/nowhere" },
  ];
  const blocks = readBlocks({
    section02: { componentType: "hotZoneLabel", props: [{ urlPath: "/z.jpg", props: zones }] },
    section01: banner,
    section03: { ...banner, componentType: "video" },
    section04: { ...banner, urlPath: null },
    section05: null,
    section06: banner,
  });
  expect(blocks).toMatchObject([
    { picture: "/z.jpg", zones: [{ left: 10, top: 20, width: 100, height: 50, link: "/z" }] },
    { picture: "/a.jpg", url: "", link: "/a" },
  ]);
});

// 5400 is cut to 5000 before comparing, so a bound of exactly 5000 on either side already fails.
test.each([
  [0, 0, true],
  [4000, 5001, true],
  [5000, 0, false],
  [0, 5000, false],
])("from %i to %i, at 5400: %s", (startDate, endDate, valid) => {
  expect(isInDate({ startDate, endDate }, 5400)).toBe(valid);
});
