/*
 * Tests the two pure functions on scan lists, with a fixed noon and the midnight before it in
 * place of the clock.
 */
import { expect, test, vi } from "vitest";
import { type ScanRecord, scannedToday, withScan } from "./scans";

// An empty `app` is enough, as neither tested function touches it.
vi.mock("../../script/app", () => ({ app: {} }));

const noon = new Date(2024, 4, 7, 12).getTime();
const today = new Date(2024, 4, 7).getTime();
const scans = (count: number, time: number): ScanRecord[] => Array.from({ length: count }, () => ({ pid: "u1", time }));

test("a long list keeps only the scans of today", () => {
  // Ten old scans and the new one make 11, over the limit of 10, so yesterday's go. Eleven of
  // today all stay, and nine old ones with the new one just reach 10 and are left alone.
  expect(withScan(scans(10, today - 1), "u2", noon)).toEqual([{ pid: "u2", time: noon }]);
  expect(withScan(scans(11, today), "u2", noon)).toHaveLength(12);
  expect(withScan(scans(9, today - 1), "u2", noon)).toHaveLength(10);
});

test("a scan counts until midnight", () => {
  expect(scannedToday(scans(1, today - 60_000), "u1", noon)).toBe(false);
  expect(scannedToday(scans(1, today), "u1", noon)).toBe(true);
  expect(scannedToday(scans(1, today), "u2", noon)).toBe(false);
});
