/** One product: the customer sees it, chooses, and puts it into the cart. */
import { render } from "preact";
import { app } from "../../script/app";
import { siteData } from "../../script/backend/siteData";
import { reloadMark } from "../../script/page/reloadMark";
import { onSignIn } from "../../script/session";
import { loadContent } from "./content/content";
import { findRegion, takeRegion } from "./delivery/delivery";
import { ProductPage } from "./ProductPage";
import { restoreStore, takeChosen, takeStore } from "./pickup/pickupStore";
import { followPresale } from "./presale/presale";
import { loadOffers, loadPictures, loadProduct, params, productCode, whenShown } from "./product";
import { openLayer, slideType } from "./purchase/layer";
import { followScan } from "./purchase/scanned";

app.shared.set("pro", productCode);
loadProduct();
loadPictures();
restoreStore();
whenShown.then(({ summary }) => {
  if (summary.presaleServiceSwitch === "Y") followPresale();
  loadOffers();
  loadContent();
  findRegion();
});
// Buy now asks them, and should not wait then.
siteData.switches();
followScan();

// Many product pages can lie beneath: each waits until the customer comes back to it.
const reload = reloadMark(() => app.reload(), { atOnce: true });
app.events.on("freshDetail", reload);
if (!params.plu) app.events.on("fromStore", reload);
app.events.on("getStore", restoreStore);
app.events.on("storeInfo", takeStore);
app.events.on("backStoreInfo", takeChosen);
app.events.on("returnAdd", ({ key1, key2 }) => {
  takeRegion({ code: String(key1), name: key2 });
  openLayer(slideType.value);
});
// The goods go to another region once we know the customer.
onSignIn(findRegion);

render(<ProductPage />, document.body);
