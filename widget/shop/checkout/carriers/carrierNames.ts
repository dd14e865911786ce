/**
 * The carriers' names by their codes. Names stored by an earlier visit are used until the site's current ones arrive.
 */
import { signal } from "@preact/signals";
import { app } from "../../../script/app";
import { siteData } from "../../../script/backend/siteData";

const names = signal<Record<string, string>>(app.shared.get("expressCompany") ?? {});

export async function loadCarrierNames(): Promise<void> {
  const [pictures, config] = await Promise.all([siteData.pictures(), siteData.mobileConfig()]);
  if (pictures?.picturePath) app.shared.set("picPath", pictures.picturePath);
  if (!config?.expressCompany) return;
  names.value = config.expressCompany;
  app.shared.set("expressCompany", config.expressCompany);
}

/** A carrier without a known name is shown by its code. */
export const carrierName = (code: string): string => names.value[code] || code;
