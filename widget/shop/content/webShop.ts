/** The retailer's web shop, shown inside the module to the customer who is signed in here. */
import { app } from "../../script/app";
import { openInHost } from "../../script/host";
import { getLang } from "../../script/language";
import { settings } from "../../script/settings";
import { webShopAddress } from "./links";

/** Nothing for a page that is not the retailer's: the token is not for its eyes. */
export function addressWithSession(link: string): string | undefined {
  const [token, route] = [app.shared.get("ectoken") ?? "", app.shared.get("env") ?? ""];
  return webShopAddress(link, {
    base: settings.SHOP_SERVER_H5,
    own: [settings.SHOP_SERVER_H5, settings.SHOP_SERVER_DATA].map((base) => new URL(base, location.origin).origin),
    // The web shop reads the values as they stand, and knows every app as "ios".
    query: `?ec=${token}&ecenv=${route}&type=ios&lan=${app.texts.get("language") || getLang()}`,
  });
}

export function openWebShop(h5Link: string): void {
  if (addressWithSession(h5Link)) app.open("goList_win", { h5Link }, { as: "linklength" });
  else openInHost(h5Link);
}
