/** The product whose stock is looked for, and the choice of its colour and size. */
import { signal } from "@preact/signals";
import type { ColorChip, ProductDetail, SkuRow } from "../../records/goods";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { t } from "../../script/texts/ru_RU/commodity_details";
import { readDetail } from "../../shop/products/readDetail";
import { type SkuChoice, type SkuOption, skuChoice } from "../../shop/sku/skuChoice";
import { type Thresholds, thresholdsOf } from "../../shop/stock/stockLevel";
import { reading } from "../../ui/loading/reading";

/**
 * `productCode` names the product in all three requests below; `productId` only picks the SKU that
 * is chosen at the start.
 */
const { key1: productCode = "", productId } = app.params("query_stock_win");

export interface Goods extends Pick<ProductDetail, "rows" | "sizeList"> {
  productCode: string;
  name: string;
  thresholds: Thresholds;
  /** Among the pairs that exist, whatever their stock. */
  choice: SkuChoice<SkuRow & SkuOption>;
}

const options = { auth: false, overlay: "none", refused: "return" } as const;

/**
 * Serves twice: as the shape that the file is read into, and as the value of `pictures` until the
 * file is there.
 */
const noPictures: { colorList: ColorChip[]; mMeasurementPic: string[] } = {
  colorList: [{ colorNo: "", styleText: "", chipPic: "" }],
  mMeasurementPic: [""],
};

/** The chips stand without this file. */
export const pictures = signal(filled(noPictures, {}));

/**
 * Runs on its own and writes to the signal whenever the file comes, so views that read `pictures`
 * fill in later.
 */
async function readPictures(): Promise<void> {
  const file = await newDataRequest(api.productPictures, { ...options, path: `${productCode}.json`, quiet: true });
  pictures.value = filled(noPictures, file);
}

/** Colours and sizes are offered once the stock service has answered for the product. */
export const stockService = reading(async () => {
  const body = { productCode, distribution: "EXPRESS", type: "DETAIL" };
  const reply = await newDataRequest(api.Stock, { ...options, body });
  // A refusal by the service is told in its own words; without a reply there are none to show
  // here.
  if (reply && !reply.success) app.toast(reply.msg, { ms: 2500 });
  // A `success` of false becomes undefined, the same result as no reply at all.
  return reply?.success || undefined;
});

/**
 * Gives undefined, after a toast with the service's message, when the reply holds no product with
 * a summary. Otherwise it joins the product's texts, its stock thresholds and the choice of SKU
 * into what the page works with.
 */
async function readGoods(): Promise<Goods | undefined> {
  // Not awaited on purpose: name, sizes and choice need not wait for the pictures.
  readPictures();
  const reply = await newDataRequest<ProductDetail>(api.goodsInfo, { ...options, path: productCode });
  const sent = reply?.resp[0];
  if (!sent?.summary) return void app.toast(reply?.msg ?? "");
  const { summary, rows, sizeList, stockLevel } = readDetail(sent, productCode);
  if (summary.inactive === "Y") {
    app.toast(t.The_commodity_is_invalid);
    app.close();
  }
  // The choice works with `colour` and `size`, so each row gets them beside its own fields. The
  // row whose `productId` came with the window is the start; where none matches, `find` gives
  // undefined and nothing is preselected.
  const skus = rows.map((row) => ({ ...row, colour: row.colorNo, size: row.sizeText }));
  return {
    productCode,
    name: summary.fullName,
    rows,
    sizeList,
    thresholds: thresholdsOf(stockLevel),
    choice: skuChoice(skus, { start: skus.find((sku) => sku.productId === productId) }),
  };
}

export const goods = reading(readGoods, { along: stockService });
