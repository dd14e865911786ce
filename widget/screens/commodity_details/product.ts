/** The product of this page, as far as it has come. */

import { signal } from "@preact/signals";
import type { ReplyEnvelope } from "../../records/envelope";
import type { BundleInfo, ProductDetail, ProductPictureSet, ProductSummary, SpuStock } from "../../records/goods";
import { app } from "../../script/app";
import * as api from "../../script/endpoints";
import { onDeadline } from "../../script/formats";
import { newDataRequest } from "../../script/requests";
import { siteData } from "../../script/siteData";
import { t } from "../../script/texts/ru_RU/commodity_details";
import { createSelection, type Selection } from "./choice/selection";
import { offerOf } from "./offer";
import { type Opening, openingOf } from "./opening";
import { reportView } from "./reports";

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

/** The product's own record, be it on sale or not. */
export const whenKnown = new Promise<ProductSummary>((resolve) => {
  opening.subscribe((now) => {
    if (now && "detail" in now) resolve(now.detail.summary);
  });
});

async function askProduct(): Promise<Opening> {
  const reply = await newDataRequest<ProductDetail>(api.goodsInfo, { path: productCode, refused: "return", ...quiet });
  const opened = openingOf(reply);
  const summary = reply?.resp?.[0]?.summary;
  if (summary) reportView(summary, params.fromList ?? "");
  if (opened.state === "shown") follow(opened);
  opening.value = opened;
  return opened;
}

function follow({ detail: { summary }, sale }: Extract<Opening, { state: "shown" }>): void {
  if (summary.deliveryTemplateId) app.shared.set("freightTemplateId", summary.deliveryTemplateId);
  if (params.comeStore) app.events.send("fromDefaultDetail");
  if (sale === "announced") onDeadline(summary.planOnDate, () => app.reload());
  if (sale !== "invalid") return;
  // The customer reads why, and is back where the product was.
  app.toast(t.The_commodity_is_invalid);
  setTimeout(() => app.close(), 1000);
}

function askStock(): Promise<ReplyEnvelope<SpuStock> | undefined> {
  const body = { productCode, distribution: "EXPRESS", type: "DETAIL" };
  return newDataRequest<SpuStock>(api.Stock, { body, refused: "return", ...quiet });
}

async function askPictures(): Promise<Partial<ProductPictureSet>> {
  const options = { path: `${productCode}.json`, ...quiet };
  pictures.value = (await newDataRequest<ProductPictureSet>(api.productPictures, options)) ?? pictures.value;
  return pictures.value;
}

/** Lists of recently viewed goods show these colours. */
const coloursKept = 7;

function keepColours(detail: ProductDetail, { colorList }: Partial<ProductPictureSet>): void {
  if (!colorList) return;
  const colours = offerOf(detail, colorList).colours.slice(0, coloursKept);
  app.shared.set("newcolorlist", { ...app.shared.get("newcolorlist"), [productCode]: colours });
}

/** Loads what the customer needs to choose; called again, what a lost connection has kept back. */
export async function loadProduct(): Promise<void> {
  stockMissing.value = false;
  if (opening.value?.state === "unreachable") opening.value = undefined;
  const [product, reply, pictureSet] = await Promise.all([opening.value ?? askProduct(), askStock(), askPictures()]);
  if (product.state !== "shown") return;
  keepColours(product.detail, pictureSet);
  const stock = reply?.success ? reply.resp?.[0] : undefined;
  if (reply && !reply.success) app.toast(reply.msg, { ms: 2500 });
  stockMissing.value = !stock;
  if (stock) selection.value = createSelection(product.detail, stock, pictureSet, params.skuCode);
}

/** Loads what may come later. */
export async function loadOffers(): Promise<void> {
  // Buy now asks them too, and must not wait then.
  siteData.switches();
  newDataRequest<string>(api.promotionList, { path: productCode, refused: "return", ...quiet }).then((reply) => {
    promotions.value = reply?.resp ?? [];
  });
  const reply = await newDataRequest<BundleInfo>(api.bundledquery, {
    path: productCode,
    refused: "return",
    overlay: false,
    quiet: true,
  });
  bundle.value = reply?.success ? reply.resp?.[0] : undefined;
}
