/** The page's own product among the favourites: it goes there with a SKU, and open lists hear of every change. */
import { signal } from "@preact/signals";
import type { ProductDetail } from "../../../records/goods";
import { app } from "../../../script/app";
import { requireSignIn } from "../../../script/session";
import { t as fixed } from "../../../script/texts/fixed/product";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { changeFavourite } from "../../../shop/favourites/changeFavourite";
import { askMark, hearts, setMark } from "../../../shop/favourites/marks";
import type { SkuOption } from "../../../shop/sku/skuChoice";
import { productCode, selection, whenShown } from "../product";
import { reportFavourite } from "../reports";

/** In a big promotion the page asks the back end for nothing that it can do without. */
export const bigPromotion = (app.shared.get("isBigPromotion") ?? "N") !== "N";

/**
 * Reads "product detail page" and goes out with each change of the favourite, so it is a value of
 * the request and not a text for the customer.
 */
const page = "商品详情页";

export const popOpen = signal(false);

export function closePop(): void {
  popOpen.value = false;
}

// Waits until the product is shown, so that the question doesn't compete with the page's first
// requests.
if (!bigPromotion) whenShown.then(() => askMark(productCode));

/**
 * Both steps are needed: setMark changes the mark that the heart on this page reads, the event
 * tells the other screens.
 */
function mark(on: boolean): void {
  setMark(productCode, on);
  app.events.send("isCollect", { src: on ? hearts.filled : hearts.empty, goodCode: productCode });
}

/**
 * If two rows share colour and size, the later one counts; undefined if none has the pair.
 */
export const skuOf = ({ rows }: ProductDetail, { colour, size }: SkuOption) =>
  rows.findLast((row) => row.colorNo === colour && row.sizeText === size);

export async function addFavourite(detail: ProductDetail, { colour, size }: SkuOption): Promise<void> {
  // The callback holds the same detail and pair, so going on after the sign-in needs no second
  // choice.
  if (!requireSignIn(() => addFavourite(detail, { colour, size }))) return;
  // Colour is asked for first: with neither chosen, the toast names the colour.
  if (!colour || !size) return app.toast(colour ? t.Please_choose_size : t.Please_choose_color, { ms: 1500 });

  const sku = skuOf(detail, { colour, size })?.productId ?? "";
  const reply = await changeFavourite({ productCode, on: true, sku, page, skuCode: sku });
  // Without a reply the run ends here in silence; a refusal below gets a toast. Either way the
  // sheet stays open and the choice is kept.
  if (!reply) return;
  if (!reply.success) {
    return app.toast(reply.msgCode === "UR_FAVORITE_01" ? fixed.favourites_full : reply.msg, { ms: 2500 });
  }
  reportFavourite(sku, detail.summary);
  if (!bigPromotion) mark(true);
  closePop();
}

export async function removeFavourite(): Promise<void> {
  if (!requireSignIn(removeFavourite)) return;
  // Takes the SKU chosen on the page, not the one in the favourites sheet, and "" while there is
  // none.
  const sku = selection.value?.choice.sku.value?.productId ?? "";
  const reply = await changeFavourite({ productCode, on: false, sku, page, typedRemoval: true });
  if (!reply) return;
  if (!reply.success) return app.toast(reply.msg, { ms: 2500 });
  mark(false);
}
