/** What the site's configuration says of a carrier: "" until it has come, and where it says nothing. */
import { signal } from "@preact/signals";
import type { CmsMobileConfig } from "../../records/site";
import { getDataFile } from "../../script/dataFiles";
import { siteData } from "../../script/siteData";

const config = signal<CmsMobileConfig>();

/** The time in its address gets the file past every cache. A failure says nothing. */
export async function readCarriers(): Promise<void> {
  const file = { ...getDataFile, path: `${getDataFile.path}?${Date.now()}` };
  config.value = (await siteData.file<CmsMobileConfig>(file)) ?? config.value;
}

export const carrierName = (code: string): string => config.value?.expressCompany?.[code] ?? "";

/** The host would open any address that it is given. */
export function trackingPage(code: string): string {
  const address = config.value?.expressUrl?.[code] ?? "";
  return /^https?:\/\//i.test(address) ? address : "";
}
