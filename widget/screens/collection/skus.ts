import type { SkuStockEntry } from "../../records/goods";
import { filled } from "../../script/backend/filled";

const blank: SkuStockEntry = { productId: "", colorNo: "", styleText: "", size: "", price: Number.NaN, name: "" };

/** Whole numbers come first, rising; the others, such as "09", stay as they came. */
const placeOf = (colorNo: string) => (/^(0|[1-9]\d*)$/.test(colorNo) ? Number(colorNo) : Number.MAX_SAFE_INTEGER);

/** The SKUs that the chooser offers, and their colours and sizes, each once. */
export function readSkus(sent: unknown) {
  const skus = filled([blank], sent)
    .filter((sku) => sku.productId)
    .map((sku) => ({ ...sku, colour: sku.colorNo }));
  const colours = skus
    .filter((sku) => sku === skus.find(({ colorNo }) => colorNo === sku.colorNo))
    .sort((a, b) => placeOf(a.colorNo) - placeOf(b.colorNo))
    .map(({ colorNo, styleText }) => ({ value: colorNo, name: styleText }));
  return { skus, colours, sizes: [...new Set(skus.map(({ size }) => size))] };
}
