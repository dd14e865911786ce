import { app } from "../../script/app";
import { settings } from "../../script/settings";

/** Help and customer service: the web shop's page, shown by the host. */
export function openMenuService(): void {
  const { system, appVersion } = app.device;
  const query = new URLSearchParams({ type: system, ecenv: app.shared.get("env") ?? "", version: appVersion });
  app.host("OpenNativeWeb", { webUrl: `${settings.SHOP_SERVER_H5}home/FAQ?${query}`, title: "ZELVAN" });
}
