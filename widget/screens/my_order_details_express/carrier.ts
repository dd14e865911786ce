/** What the site's configuration says of a carrier: "" until it has come, and where it says nothing. */
import { signal } from "@preact/signals";
import type { CmsMobileConfig } from "../../records/site";
import { currentConfigQuietly } from "../../shop/content/currentConfig";
import { isWebAddress } from "../../shop/content/links";

const config = signal<CmsMobileConfig>();

/** A failure says nothing. */
export async function readCarriers(): Promise<void> {
  config.value = (await currentConfigQuietly()) ?? config.value;
}

export const carrierName = (code: string): string => config.value?.expressCompany?.[code] ?? "";

/** The host would open any address that it is given. */
export function trackingPage(code: string): string {
  const address = config.value?.expressUrl?.[code] ?? "";
  return isWebAddress(address) ? address : "";
}
