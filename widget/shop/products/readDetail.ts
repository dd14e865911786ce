/** A product with its SKUs, read once so that pages can rely on every field. */
import type { ProductDetail, ProductSummary } from "../../records/goods";
import { filled } from "../../script/backend/filled";

/** What pages count or walk through; any other field that is missing is simply not shown. */
const blankSummary = {
  productCode: "",
  name: "",
  fullName: "",
  minPrice: 0,
  maxPrice: 0,
  originPrice: 0,
  planOnDate: 0,
  timeLimitedEnd: 0,
  evaluationCount: 0,
  score: 0,
  sizeScore: 0,
  fabricScore: 0,
  designScore: 0,
  workmanshipScore: 0,
  levels: [0],
  productLabel: [""],
  productDesc: { hDefined: "", hMarketPrice: "", hInstruction: "", hSizeAndTryOn: "" },
};
const blankSku = { productId: "", sizeText: "", styleText: "", colorNo: "", price: 0 };

function readSummary(sent: ProductSummary, skuPrices: number[], productCode: string): ProductSummary {
  const summary = { ...sent, ...filled(blankSummary, sent) };
  const prices = skuPrices.filter(Boolean).sort((one, other) => one - other);
  const minPrice = summary.minPrice || prices[0] || summary.maxPrice;
  return {
    ...summary,
    productCode: summary.productCode || productCode,
    name: summary.name || summary.fullName,
    fullName: summary.fullName || summary.name,
    minPrice,
    maxPrice: summary.maxPrice || prices.at(-1) || minPrice,
    levels: [0, 1, 2, 3, 4].map((place) => summary.levels[place] ?? 0),
  };
}

/** A price that is missing follows from the others where it can, and is 0 where it can't. */
export function readDetail(sent: Partial<ProductDetail> & { summary: ProductSummary }, code: string): ProductDetail {
  const skus = Array.isArray(sent.rows) ? sent.rows.filter(Boolean) : [];
  const rows = skus.map((sku) => ({ ...sku, ...filled(blankSku, sku) }));
  const prices = rows.map(({ price }) => price);
  const summary = readSummary(sent.summary, prices, code);
  const onlyPrice = summary.minPrice === summary.maxPrice ? summary.minPrice : 0;
  const sizes = filled([""], sent.sizeList);
  return {
    summary,
    rows: rows.map((row) => ({ ...row, price: row.price || onlyPrice })),
    sizeList: sizes.length > 0 ? sizes : [...new Set(rows.map((row) => row.sizeText))],
    stockLevel: filled([{ lowStock_moreThan: 1, highStock_moreThan: 1 }], sent.stockLevel),
  };
}
