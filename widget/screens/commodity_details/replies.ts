/** The back end may leave out any field. Its replies are read here, once, so that the page can rely on every one. */
import type {
  BundleInfo,
  PickupStock,
  ProductDetail,
  ProductPictureSet,
  ProductSummary,
  SpuStock,
} from "../../records/goods";
import { filled } from "../../script/backend/filled";

/** What the page counts or walks through; any other field that is missing is simply not shown. */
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

type Counts = Record<string, number>;

const countsOf = (sent: Counts | undefined): Counts =>
  Object.fromEntries(Object.entries(sent ?? {}).map(([sku, pieces]) => [sku, filled(0, pieces)]));

const sumOf = (counts: Counts) => Object.values(counts).reduce((sum, pieces) => sum + pieces, 0);

export function readStock(sent: Partial<SpuStock>): SpuStock {
  const expressSkuStocks = countsOf(sent.expressSkuStocks);
  // What lies in the warehouse is in stock, whatever else is unknown.
  const skuStocks = countsOf(sent.skuStocks ?? expressSkuStocks);
  const blank = { hasStock: "Y", stock: sumOf(expressSkuStocks), totalStock: sumOf(skuStocks) } as const;
  return { ...filled(blank, sent), skuStocks, expressSkuStocks };
}

export function readShelf(shelf: Partial<PickupStock>): PickupStock {
  const skuPickupStocks = countsOf(shelf.skuPickupStocks);
  return { skuPickupStocks, stock: filled(sumOf(skuPickupStocks), shelf.stock) };
}

const blankPictures: ProductPictureSet = {
  rows: {},
  colorList: [{ colorNo: "", styleText: "", chipPic: "" }],
  main1000: [""],
  unity1000: "",
  mDetailPic: [""],
  mMeasurementPic: [""],
  modelPicH5: [{ picUrl: "", subPics: [{ picUrl: "", modelProductCode: "" }] }],
  mStorePic: [""],
};

const blankSkuPictures = { skuPic_285: "", skuPic_561: "", skuPic_1000: "" };

export function readPictures(sent: unknown): ProductPictureSet {
  const set = filled(blankPictures, sent);
  const rows = Object.entries(set.rows).map(([sku, paths]) => [sku, filled(blankSkuPictures, paths)] as const);
  return { ...set, rows: Object.fromEntries(rows) };
}

export function readBundle(sent: unknown): BundleInfo {
  const bundle = filled({ bundledId: "", bundledName: "", bundledNumber: 1, line: [{ spuCode: "" }] }, sent);
  return { ...bundle, bundledNumber: bundle.bundledNumber || 1 };
}
