import { app } from "../../script/app";
import { siteData } from "../../script/backend/siteData";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/shop_cart";

app.host("preloadMenu");
if (app.params("shopping_cart_win").ecid !== undefined) app.shared.set("CartRoot", "YES");
windowPage({ title: t.title, start: "readSiteData", whole: true });

// The balance checkouts show these texts. The cart itself doesn't wait for them.
siteData.mobileConfig().then((config) => {
  if (config?.noReasonReturnDescription) app.shared.set("noReasonReturn", config.noReasonReturnDescription);
});
