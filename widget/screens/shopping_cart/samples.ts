/** Carts for the tests of this room: a dress that a courier brings, and whatever a test changes of it. */
import type { CartLine, PromotionResult } from "../../records/cart";
import type { ProductSummary, SkuRow } from "../../records/goods";

/**
 * `productDetail` is taken out because its two parts are changed through `summary` and `sku`, so a
 * test can name one nested field without writing out the rest.
 */
export interface SampleChange extends Partial<Omit<CartLine, "productDetail">> {
  summary?: Partial<ProductSummary>;
  sku?: Partial<SkuRow>;
}

/**
 * The listing record beneath each sample line. `sampleLine` copies only its top level, so the
 * nested lists and texts are shared between samples: replace them through `summary` rather than
 * changing them in place.
 */
const summaryInfo: ProductSummary = {
  productCode: "M100101",
  code: "100101",
  name: "Платье",
  fullName: "Женщины Платье",
  sex: "ЖЕНЩИНЫ",
  gDept: "1",
  gDeptValue: "ЖЕНЩИНЫ",
  intenCode: "",
  minPrice: 1990,
  maxPrice: 2490,
  originPrice: 1990,
  priceColor: "",
  label: "",
  labelCode: "",
  timeLimitedEnd: 0,
  approval: "LIST",
  planOnDate: 0,
  enabledFlag: "Y",
  inactive: "N",
  isPickup: "Y",
  isExpress: "Y",
  isNoReasonToReturn: "Y",
  isShoesFlag: "N",
  isShoesOrSocks: "N",
  deliveryTemplateId: "1",
  presaleServiceSwitch: "N",
  evaluationCount: 0,
  score: 0,
  sizeScore: 0,
  fabricScore: 0,
  designScore: 0,
  workmanshipScore: 0,
  levels: [],
  modelSize: "",
  modelHeight: "",
  subtitle: "",
  mobileSubtitleUrl: "",
  introduce: "",
  oms_productCode: "",
  listYearSeason: "",
  material: "",
  productDesc: { hDefined: "", hMarketPrice: "", hInstruction: "", hSizeAndTryOn: "" },
  productLabel: [],
};

/**
 * Its product code and id agree with those of the default line. `samplePromotion` hands out this
 * very object, not a copy, so a test must not write to it.
 */
const productDetailInfo: SkuRow = {
  productId: "1001010903",
  productCode: "M100101",
  name: "Платье",
  sizeText: "M",
  styleText: "Чёрный",
  colorNo: "09",
  colorCode: "09",
  price: 1990,
  priceType: "",
};

/**
 * `summary` and `sku` are laid over their own records, and everything else over the line itself,
 * last of all. `sampleLine({ sku: { price: 500 }, quantity: 3 })` gives three pieces at 500 with
 * all else as it was. A `productCode` or `productId` given at the top changes the line alone, not
 * the nested records.
 */
export function sampleLine({ summary, sku, ...line }: SampleChange = {}): CartLine {
  return {
    cartId: "1",
    userId: "77",
    productCode: "M100101",
    productId: "1001010903",
    quantity: 1,
    distribution: "EXPRESS",
    distributionId: "",
    storeName: "",
    noStockPickup: "",
    address: [],
    status: "CHECK_SUCCESS",
    stock: 25,
    hasStock: "Y",
    skuExpressStock: 25,
    check: false,
    limitNum: 0,
    notice: "",
    pickupsign: "",
    productDetail: {
      summaryInfo: { ...summaryInfo, ...summary },
      productDetailInfo: { ...productDetailInfo, ...sku },
      intenCode: "",
    },
    ...line,
  };
}

/**
 * To be spread into a change. The store's name is its id, so a test can find it by the same text,
 * and `as const` keeps the literal types that a line asks for.
 */
export const inStore = (distributionId: string, noStockPickup: "Y" | "N" = "N") =>
  ({ distribution: "PICKUP", distributionId, storeName: distributionId, noStockPickup }) as const;

/** One line for each, numbered as they come. */
export const sampleLines = (...lines: SampleChange[]): CartLine[] =>
  lines.map((line, place) => sampleLine({ cartId: String(place + 1), ...line }));

/**
 * By default a courier's result without promotions or gifts. A field in the change replaces the
 * default whole: a new `activityPrice` is not merged with the old one.
 */
export function samplePromotion(change: Partial<PromotionResult>): PromotionResult {
  return {
    distribution: "EXPRESS",
    distributionId: "",
    noStockPickup: "",
    activities: [],
    products: [{ productDetailInfo }],
    gifts: [],
    activityPrice: { transfer: 0 },
    ...change,
  };
}

/**
 * The name repeats the id, so a test can look for either with one text.
 */
export const sampleActivity = (id: string) => ({ id, activityName: id, isFreeExpressActivity: "N" as const });
