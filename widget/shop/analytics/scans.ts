/** Products that the customer scanned in a store: an order of theirs counts as sold by scanning until midnight. */
import { app } from "../../script/app";

export interface ScanRecord {
  pid: string;
  time: number;
}

const mostKept = 10;

function midnight(now: number): number {
  return new Date(now).setHours(0, 0, 0, 0);
}

/** The list with one more scan; once it is long, what is not of today goes. */
export function withScan(scans: ScanRecord[], pid: string, now: number): ScanRecord[] {
  const all = [...scans, { pid, time: now }];
  return all.length > mostKept ? all.filter((scan) => scan.time >= midnight(now)) : all;
}

export const scannedToday = (scans: ScanRecord[], pid: string, now: number): boolean =>
  scans.some((scan) => scan.pid === pid && scan.time >= midnight(now));

function stored(): ScanRecord[] {
  try {
    const scans: unknown = JSON.parse(app.prefs.get("scanPidData") || "[]");
    return Array.isArray(scans) ? scans : [];
  } catch {
    return [];
  }
}

export function saveScanPid(productCode: string): void {
  app.prefs.set("scanPidData", JSON.stringify(withScan(stored(), productCode, Date.now())));
}

/** Tells the host's analytics of a scan, or of what became of it. */
export function reportScan(eventAction: string, eventLabel: string): void {
  const event = "barcode scan";
  app.host("gaEvent", { event, eventCategory: event, eventAction, eventLabel });
}

export const hasPidOrNot = (productCode: string): boolean => scannedToday(stored(), productCode, Date.now());
