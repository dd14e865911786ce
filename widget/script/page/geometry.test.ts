/*
 * Checks `headerH` and `geometry` on three phones, with a header and without one.
 */
import { expect, test } from "vitest";
import type { Device } from "../../../runtime";
import { geometry, headerH } from "./geometry";

const device = (system: Device["system"], height: number, top: number, bottom: number): Device => ({
  system,
  height,
  top,
  bottom,
  width: 375,
  ratio: 2,
  appVersion: "1",
});

// The notch adds to the header: 44 - 20 leaves a filler of 24, the header ends at 24 + 64 = 88,
// and the frame gets 812 - 88 = 724.
test.each([
  ["Android", device("android", 780, 24, 0), -24, [44, 736], [0, 780]],
  ["iOS", device("ios", 667, 20, 0), -20, [64, 603], [0, 667]],
  ["iOS with a notch", device("ios", 812, 44, 34), -20, [88, 724], [0, 812]],
] as const)("%s: frame below a header, and without one", (_, phone, offset, below, whole) => {
  const place = ({ y, height }: { y: number; height: number }) => [y, height];
  expect(headerH(phone)).toBe(offset);
  expect(place(geometry(phone).frame)).toEqual(below);
  expect(place(geometry(phone, true).frame)).toEqual(whole);
});
