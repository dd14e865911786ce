/** The product of this page, as far as it has come. */
import { signal } from "@preact/signals";
import type { BundleInfo, ProductDetail, ProductPictureSet, ProductSummary, SpuStock } from "../../records/goods";
import { app } from "../../script/app";
import { newDataRequest } from "../../script/requests";
import { siteData } from "../../script/siteData";
import { t } from "../../script/texts/ru_RU/commodity_details";
import { type Opening, openingOf } from "./opening";
import { reportView } from "./reports";
import { createSelection, type Selection } from "./selection";

export const params = app.params("commodity_details_win");
const productCode = params.key1 ?? "";

export const opening = signal<Opening>();
/** What can be chosen, once stock and pictures are known. */
export const selection = signal<Selection>();
/** The product is there, but not what is left of it. */
export const stockMissing = signal(false);
export const pictures = signal<Partial<ProductPictureSet>>({});
export const promotions = signal<string[]>([]);
export const bundle = signal<BundleInfo>();

const quiet = { auth: false, overlay: false, quiet: true } as const;

/** The product's own record, once there is one to show. */
export const whenShown = new Promise<ProductSummary>((resolve) => {
  opening.subscribe((now) => {
    if (now?.state === "shown") resolve(now.detail.summary);
  });
});

async function askProduct(): Promise<Opening> {
  const reply = await newDataRequest<ProductDetail>("goodsInfo", { path: productCode, refused: "return", ...quiet });
  opening.value = openingOf(reply);
  if (opening.value.state === "shown" && opening.value.sale === "invalid") leaveInvalid();
  const summary = reply?.resp?.[0]?.summary;
  if (summary) reportView(summary, params.fromList ?? "");
  if (summary?.deliveryTemplateId) app.shared.set("freightTemplateId", summary.deliveryTemplateId);
  return opening.value;
}

/** The customer reads why, and is back where the product was. */
function leaveInvalid(): void {
  app.toast(t.The_commodity_is_invalid);
  setTimeout(() => app.close(), 1000);
}

async function askStock(): Promise<SpuStock | undefined> {
  const body = { productCode, distribution: "EXPRESS", type: "DETAIL" };
  return (await newDataRequest<SpuStock>("Stock", { body, ...quiet }))?.resp?.[0];
}

async function askPictures(): Promise<Partial<ProductPictureSet>> {
  pictures.value =
    (await newDataRequest<ProductPictureSet>("productPictures", { path: `${productCode}.json`, ...quiet })) ?? {};
  return pictures.value;
}

/** Loads what the customer needs to choose; again after a lost connection. */
export async function loadProduct(): Promise<void> {
  const [product, stock, pictureSet] = await Promise.all([askProduct(), askStock(), askPictures()]);
  if (product.state !== "shown") return;
  stockMissing.value = !stock;
  if (stock) selection.value = createSelection(product.detail, stock, pictureSet, params.skuCode);
}

/** Loads what may come later. */
export async function loadOffers(): Promise<void> {
  // Buy now asks them too, and must not wait then.
  siteData.switches();
  newDataRequest<string>("promotionList", { path: productCode, refused: "return", ...quiet }).then((reply) => {
    promotions.value = reply?.resp ?? [];
  });
  const reply = await newDataRequest<BundleInfo>("bundledquery", {
    path: productCode,
    refused: "return",
    overlay: false,
    quiet: true,
  });
  bundle.value = reply?.success ? reply.resp?.[0] : undefined;
}
