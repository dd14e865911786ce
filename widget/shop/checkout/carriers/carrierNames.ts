/** What customers know the carriers by. The names kept by an earlier visit serve until the site's own arrive. */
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

/** One without a name shows its code. */
export const carrierName = (code: string): string => names.value[code] || code;
