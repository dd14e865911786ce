import type { Flag } from "./envelope";

export type ProductApproval = "LIST" | "AUTOLIST" | "BE_GOING_TO_LIST" | "DELIST" | "AUTODELIST" | "WAITINGLIST";
export type ReturnPolicyFlag = "Y" | "N" | "ONLY_EXCHANGE_NOT_RETREAT";
/** The two named groups are shown in red. */
export type PriceType = "VaryPriceGroup" | "RestrictPriceGroup" | "";

/** A product (SPU), also `summaryInfo` of every cart, order and favourites line. */
export interface ProductSummary {
  /** The product, in all its colours and sizes. */
  productCode: string;
  /** Its short number of six digits. */
  code: string;
  name: string;
  fullName: string;
  sex: string;
  gDept: string;
  gDeptValue: string;
  intenCode: string;
  minPrice: number;
  maxPrice: number;
  originPrice: number;
  priceColor: string;
  label: string;
  labelCode: string;
  timeLimitedEnd: number;
  approval: ProductApproval;
  planOnDate: number;
  enabledFlag: Flag;
  inactive: Flag;
  isPickup: Flag;
  isExpress: Flag;
  isNoReasonToReturn: ReturnPolicyFlag;
  isShoesFlag: Flag;
  isShoesOrSocks: Flag;
  deliveryTemplateId: string;
  presaleServiceSwitch: Flag;
  evaluationCount: number;
  score: number;
  sizeScore: number;
  fabricScore: number;
  designScore: number;
  workmanshipScore: number;
  /** Numbers of reviews, five stars first. */
  levels: number[];
  modelSize: string;
  modelHeight: string;
  subtitle: string;
  mobileSubtitleUrl: string;
  introduce: string;
  oms_productCode: string;
  listYearSeason: string;
  material: string;
  /** Fragments of markup. */
  productDesc: { hDefined: string; hMarketPrice: string; hInstruction: string; hSizeAndTryOn: string };
  productLabel: string[];
}

/** One colour and size of a product, also `productDetailInfo` of every line. */
export interface SkuRow {
  /** This colour and size, not the whole product. */
  productId: string;
  productCode: string;
  name: string;
  sizeText: string;
  styleText: string;
  colorNo: string;
  colorCode: string;
  price: number;
  priceType: PriceType;
}

export interface StockLevelThresholds {
  lowStock_moreThan: number;
  highStock_moreThan: number;
}

export interface ProductDetail {
  summary: ProductSummary;
  rows: SkuRow[];
  /** The whole run of sizes, also those that no SKU has. */
  sizeList: string[];
  stockLevel: StockLevelThresholds[];
}

export interface BundleInfo {
  bundledId: string;
  bundledName: string;
  bundledNumber: number;
  line: { spuCode: string }[];
}

export interface ColorChip {
  colorNo: string;
  styleText: string;
  chipPic: string;
}

export interface ProductPictureSet {
  /** By SKU id. */
  rows: Record<string, { skuPic_285: string; skuPic_561: string; skuPic_1000: string }>;
  colorList: ColorChip[];
  main1000: string[];
  /** Folder of the turned views, or "". */
  unity1000: string;
  mDetailPic: string[];
  mMeasurementPic: string[];
  modelPicH5: { picUrl: string; subPics: { picUrl: string; modelProductCode: string }[] }[];
  mStorePic: string[];
}

/** Stock of a product: `skuStocks` anywhere, `expressSkuStocks` in the warehouse. */
export interface SpuStock {
  hasStock: Flag;
  stock: number;
  totalStock: number;
  skuStocks: Record<string, number>;
  expressSkuStocks: Record<string, number>;
}

/** Stock of a product in one store. */
export interface PickupStock {
  skuPickupStocks: Record<string, number>;
  stock: number;
}

/** A gift that a promotion offers, with the SKUs to choose from. */
export interface GiftOffer {
  activityId: string;
  productCode: string;
  productName: string;
  giftAll: GiftSku[];
}

export interface GiftSku {
  productId: string;
  productName: string;
  colorCode: string;
  colorAlias: string;
  sizeAlias: string;
  quantity: number;
}

/** A gift as the customer chose it; pages hand it on as it is. */
export interface GiftChoice {
  activityId: string;
  productId: string;
  productCode: string;
  giftName: string;
  quantity: number;
  /** The size exactly as its SKU gives it. */
  oldSize: string;
  /** The colour's name without white space. */
  oldColor: string;
  /** SKU picture of the colour. */
  imgUrl: string;
  giftAll: GiftSku[];
}

/** How many pieces of a SKU one customer may buy. */
export interface PurchaseLimit {
  check: boolean;
  limitNum: number;
}

/** Terms of a product that is ordered with a deposit. */
export interface PresaleInfo {
  preSaleId: string;
  warmDateBegin: number;
  warmDateEnd: number;
  preDateEnd: number;
  finalDateBegin: number;
  finalDateEnd: number;
  preSalePriceMin: number;
  preSalePriceMax: number;
  earnestMin: number;
  earnestMax: number;
  spuEarnest: number;
  skuInfo: { skuCode: string; skuPreSalePrice: number; skuEarnest: number }[];
  timeType: "FIXED_TIME" | "RELATIVE_TIME" | "NOTHING" | "NO_TIME";
  beginDeliveryTime: number;
  afterPayDay: number;
}

/** A product as every list shows it. */
export interface ProductCard {
  productCode: string;
  code: string;
  name: string;
  fullName: string;
  sex: string;
  gender4zhHK: string;
  gDept: string;
  gDeptValue: string;
  isShoesOrSocks: Flag;
  minPrice: number;
  maxPrice: number;
  originPrice: number;
  priceColor: string;
  minSize: string;
  maxSize: string;
  label: string;
  labelCode: string;
  timeLimitedBegin: number;
  timeLimitedEnd: number;
  score: number;
  evaluationCount: number;
  mainPic: string;
  chipPic: string[];
  colorPic: string[];
  colorList: ColorChip[];
  /** "N": none anywhere; `hasStock` says the same. */
  stock: Flag;
  hasStock: Flag;
  approval: ProductApproval;
  enabledFlag: Flag;
  preSaleName: string;
}

export interface FavouriteEntry {
  summaryInfo: ProductSummary;
  /** Only if the customer kept a certain SKU. */
  productDetailInfo?: SkuRow;
  status: "CHECK_SUCCESS" | "PRODUCT_IS_INACTIVE";
  chipPic: string[];
  preSaleName: string;
}

/** A SKU in stock, for the chooser of the favourites. */
export interface SkuStockEntry {
  productId: string;
  colorNo: string;
  styleText: string;
  size: string;
  price: number;
  name: string;
}
