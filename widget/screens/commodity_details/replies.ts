/** The back end may leave out any field. Its replies are read here, once, so that the page can rely on every one. */
import type { BundleInfo, PickupStock, ProductPictureSet, SpuStock } from "../../records/goods";
import { filled } from "../../script/backend/filled";

type Counts = Record<string, number>;

/**
 * A missing record becomes an empty one, and each count passes through filled with 0 as its blank.
 */
const countsOf = (sent: Counts | undefined): Counts =>
  Object.fromEntries(Object.entries(sent ?? {}).map(([sku, pieces]) => [sku, filled(0, pieces)]));

/**
 * An empty record gives 0, the value that the sum starts from.
 */
const sumOf = (counts: Counts) => Object.values(counts).reduce((sum, pieces) => sum + pieces, 0);

/**
 * The order matters: the express counts are read first because they stand in for missing
 * skuStocks. With { a: 2, b: 3 } as the only field, both records hold these counts, and both sums
 * are 5.
 */
export function readStock(sent: Partial<SpuStock>): SpuStock {
  const expressSkuStocks = countsOf(sent.expressSkuStocks);
  // What lies in the warehouse is in stock, whatever else is unknown.
  const skuStocks = countsOf(sent.skuStocks ?? expressSkuStocks);
  // The sums are blanks for totals that the reply leaves out.
  const blank = { hasStock: "Y", stock: sumOf(expressSkuStocks), totalStock: sumOf(skuStocks) } as const;
  // The counts come after the spread, so that the records read above replace those that came with
  // the reply.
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
  // The blank set can't know the SKUs, so its rows are empty and each row is filled here on its
  // own.
  const rows = Object.entries(set.rows).map(([sku, paths]) => [sku, filled(blankSkuPictures, paths)] as const);
  return { ...set, rows: Object.fromEntries(rows) };
}

export function readBundle(sent: unknown): BundleInfo {
  const bundle = filled({ bundledId: "", bundledName: "", bundledNumber: 1, line: [{ spuCode: "" }] }, sent);
  // A 0 becomes 1 here as well, so that a bundle never counts zero pieces.
  return { ...bundle, bundledNumber: bundle.bundledNumber || 1 };
}
