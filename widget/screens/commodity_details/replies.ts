/** The back end may leave out any field. Its replies are read here, once, so that the page can rely on every one. */
import type {
  PickupStock,
  ProductDetail,
  ProductPictureSet,
  ProductSummary,
  SkuRow,
  SpuStock,
} from "../../records/goods";

/** A record as it arrives: whatever it holds may be absent or null. */
export type Sparse<T> = { [Field in keyof T]?: (T[Field] extends object ? Sparse<T[Field]> : T[Field]) | null };

/** Numbers may come as texts; 0 stands for none. */
export const numberOf = (value: unknown): number => Number(value) || 0;

/** An empty list may come as an empty text. */
export const listOf = <T>(list: readonly (T | null | undefined)[] | null | undefined): T[] =>
  Array.isArray(list) ? list.filter((item) => item !== null && item !== undefined) : [];

function readSummary(summary: ProductSummary, rows: readonly SkuRow[], productCode: string): ProductSummary {
  const prices = rows.map((row) => numberOf(row.price)).filter(Boolean);
  const [lowest, highest] = prices.length > 0 ? [Math.min(...prices), Math.max(...prices)] : [0, 0];
  const minPrice = numberOf(summary.minPrice) || lowest || numberOf(summary.maxPrice);
  return {
    ...summary,
    productCode: summary.productCode || productCode,
    name: summary.name || summary.fullName || "",
    fullName: summary.fullName || summary.name || "",
    minPrice,
    maxPrice: numberOf(summary.maxPrice) || highest || minPrice,
    originPrice: numberOf(summary.originPrice),
    planOnDate: numberOf(summary.planOnDate),
    evaluationCount: numberOf(summary.evaluationCount),
    score: numberOf(summary.score),
    sizeScore: numberOf(summary.sizeScore),
    fabricScore: numberOf(summary.fabricScore),
    designScore: numberOf(summary.designScore),
    workmanshipScore: numberOf(summary.workmanshipScore),
    levels: [0, 1, 2, 3, 4].map((place) => numberOf(summary.levels?.[place])),
    productLabel: listOf(summary.productLabel),
    productDesc: summary.productDesc || { hDefined: "", hMarketPrice: "", hInstruction: "", hSizeAndTryOn: "" },
  };
}

/** A price that is missing follows from the others where it can, and is 0 where it can't. */
export function readDetail(detail: Partial<ProductDetail> & { summary: ProductSummary }, code: string): ProductDetail {
  const rows = listOf(detail.rows);
  const summary = readSummary(detail.summary, rows, code);
  const onlyPrice = summary.minPrice === summary.maxPrice ? summary.minPrice : 0;
  const sizes = listOf(detail.sizeList);
  return {
    summary,
    rows: rows.map((row) => ({ ...row, price: numberOf(row.price) || onlyPrice })),
    sizeList: sizes.length > 0 ? sizes : [...new Set(rows.map((row) => row.sizeText))],
    stockLevel: listOf(detail.stockLevel),
  };
}

const countsOf = (counts: Sparse<Record<string, number>> | null | undefined): Record<string, number> =>
  Object.fromEntries(Object.entries(counts ?? {}).map(([sku, pieces]) => [sku, numberOf(pieces)]));

const sumOf = (counts: Record<string, number>) => Object.values(counts).reduce((sum, pieces) => sum + pieces, 0);

export function readStock(stock: Sparse<SpuStock>): SpuStock {
  const expressSkuStocks = countsOf(stock.expressSkuStocks);
  // What lies in the warehouse is in stock, whatever else is unknown.
  const skuStocks = countsOf(stock.skuStocks ?? expressSkuStocks);
  return {
    hasStock: stock.hasStock ?? "Y",
    stock: numberOf(stock.stock ?? sumOf(expressSkuStocks)),
    totalStock: numberOf(stock.totalStock ?? sumOf(skuStocks)),
    skuStocks,
    expressSkuStocks,
  };
}

export function readShelf(shelf: Sparse<PickupStock>): PickupStock {
  const skuPickupStocks = countsOf(shelf.skuPickupStocks);
  return { skuPickupStocks, stock: numberOf(shelf.stock ?? sumOf(skuPickupStocks)) };
}

export function readPictures(set: Partial<ProductPictureSet>): ProductPictureSet {
  return {
    rows: set.rows || {},
    colorList: listOf(set.colorList),
    main1000: listOf(set.main1000),
    unity1000: set.unity1000 || "",
    mDetailPic: listOf(set.mDetailPic),
    mMeasurementPic: listOf(set.mMeasurementPic),
    modelPicH5: listOf(set.modelPicH5)
      .filter((look) => look.picUrl)
      .map((look) => ({ ...look, subPics: listOf(look.subPics).filter((part) => part.picUrl) })),
    mStorePic: listOf(set.mStorePic),
  };
}
