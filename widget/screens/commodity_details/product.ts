/** The product of this page, as far as it has come. */

import { computed, signal } from "@preact/signals";
import type { BundleInfo, ProductDetail, ProductPictureSet, ProductSummary, SpuStock } from "../../records/goods";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { onDeadline } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/commodity_details";
import { offerOf } from "../../shop/sku/offer";
import { createSelection, type Selection } from "./choice/selection";
import { type Opening, openingOf } from "./opening";
import { stockAtEntrance } from "./pickup/pickupOffer";
import { entrance } from "./pickup/pickupStore";
import { readBundle, readPictures, readStock } from "./replies";
import { reportView } from "./reports";

export const params = app.params("commodity_details_win");
export const productCode = params.key1 ?? "";

export const opening = signal<Opening>();
export const shownProduct = computed(() => (opening.value?.state === "shown" ? opening.value.detail : undefined));
/** What can be chosen, once the stock is known. */
export const selection = signal<Selection>();
/** The product is there, but not what is left of it. */
export const stockMissing = signal(false);
export const pictures = signal(readPictures({}));
export const picturesMissing = signal(false);
export const promotions = signal<string[]>([]);
export const bundle = signal<BundleInfo>();

/** The page says by itself what did not come, beside the way to ask again. */
const shownInPlace = { auth: false, overlay: "none", quiet: true } as const;

/** For all that is asked only of a product that the customer sees. */
export const whenShown = new Promise<ProductDetail>((resolve) => {
  shownProduct.subscribe((detail) => detail && resolve(detail));
});

async function askProduct(): Promise<Opening> {
  const reply = await newDataRequest<ProductDetail>(api.goodsInfo, {
    path: productCode,
    refused: "return",
    ...shownInPlace,
  });
  const opened = openingOf(reply, productCode);
  if ("detail" in opened) record(opened.detail.summary);
  if (opened.state === "shown") follow(opened);
  opening.value = opened;
  return opened;
}

function record(summary: ProductSummary): void {
  if (summary.deliveryTemplateId) app.shared.set("freightTemplateId", summary.deliveryTemplateId);
  reportView(summary, params.fromList ?? "");
}

function follow({ detail: { summary }, sale }: Extract<Opening, { state: "shown" }>): void {
  if (params.comeStore) app.events.send("fromDefaultDetail");
  if (sale === "announced" && summary.planOnDate) onDeadline(summary.planOnDate, () => app.reload());
  if (sale !== "invalid") return;
  // The customer reads why, and is back where the product was.
  app.toast(t.The_commodity_is_invalid);
  setTimeout(() => app.close(), 1000);
}

async function loadStock(): Promise<SpuStock | undefined> {
  const body = { productCode, distribution: "EXPRESS", type: "DETAIL" };
  const reply = await newDataRequest<SpuStock>(api.Stock, { body, refused: "return", ...shownInPlace });
  // The stock of a product that isn't shown is nobody's concern.
  if (reply && !reply.success) whenShown.then(() => app.toast(reply.msg, { ms: 2500 }));
  const stock = reply?.success ? reply.resp?.[0] : undefined;
  return stock && readStock(stock);
}

/** Lists of recently viewed goods show these colours. */
const coloursKept = 7;

/** The page stands without the picture file: the first picture and the chips have addresses known in advance. */
export async function loadPictures(): Promise<void> {
  picturesMissing.value = false;
  const options = { path: `${productCode}.json`, ...shownInPlace };
  const file = await newDataRequest<ProductPictureSet>(api.productPictures, options);
  picturesMissing.value = !file;
  if (!file) return;
  pictures.value = readPictures(file);
  const colours = offerOf(await whenShown, pictures.value.colorList).colours.slice(0, coloursKept);
  app.shared.set("newcolorlist", { ...app.shared.get("newcolorlist"), [productCode]: colours });
}

/** Loads what the customer needs to choose; called again, what a lost connection has kept back. */
export async function loadProduct(): Promise<void> {
  stockMissing.value = false;
  if (picturesMissing.value) loadPictures();
  if (opening.value?.state === "unreachable") opening.value = undefined;
  const [product, everywhere] = await Promise.all([opening.value ?? askProduct(), entrance ? undefined : loadStock()]);
  if (product.state !== "shown") return;
  const stock = entrance ? await stockAtEntrance(product.detail.summary) : everywhere;
  stockMissing.value = !stock;
  if (stock) selection.value = createSelection(product.detail, stock, pictures, params.skuCode);
}

/** The page has no place to say that these are missing, so a failure comes as a toast. */
export function loadOffers(): void {
  const options = { path: productCode, refused: "return", overlay: "none" } as const;
  newDataRequest<string>(api.promotionList, { ...options, auth: false }).then((reply) => {
    promotions.value = filled([""], reply?.resp).filter(Boolean);
  });
  newDataRequest<BundleInfo>(api.bundledquery, options).then((reply) => {
    const found = reply?.success ? reply.resp?.[0] : undefined;
    bundle.value = found && readBundle(found);
  });
}
