import { app } from "../../script/app";
import type { AppEvents } from "../../script/contracts/events";
import { windowPage } from "../../script/page/windowPage";

/** A window over a list of addresses: every way back tells the screens beneath which address was added here last. */
export function addressListWindow(options: { title: string; start?: "readSiteData"; personal?: true }): void {
  let news: AppEvents["selectAddressRefresh"] = { newAddress: "" };
  app.events.on("getInfoFromNewAddress", (added) => {
    news = added;
  });
  windowPage({
    ...options,
    onAnotherCustomer() {
      news = { newAddress: "" };
    },
    back() {
      app.events.send("selectAddressRefresh", news);
      app.close();
    },
  });
}
