/** What the site's configuration says of a carrier: "" until it has come, and where it says nothing. */
import { signal } from "@preact/signals";
import type { CmsMobileConfig } from "../../records/site";
import { siteData } from "../../script/siteData";

const config = signal<CmsMobileConfig>();

siteData.mobileConfig().then((file) => {
  config.value = file;
});

export const carrierName = (code: string): string => config.value?.expressCompany?.[code] ?? "";

/** The host would open any address that it is given. */
export function trackingPage(code: string): string {
  const address = config.value?.expressUrl?.[code] ?? "";
  return /^https?:\/\//i.test(address) ? address : "";
}
