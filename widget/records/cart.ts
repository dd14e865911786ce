import type { Flag } from "./envelope";
import type { GiftOffer, ProductSummary, SkuRow } from "./goods";

export type Distribution = "EXPRESS" | "PICKUP" | "SITE_SEND";

export type CartLineStatus =
  | "CHECK_SUCCESS"
  | "CHECK_PRODUCT_IS_INACTIVE"
  | "PRODUCT_IS_DELIST"
  | "PRODUCT_IS_DELIST_AUTOLIST"
  | "CHECK_STOREID_IS_NULL"
  | "CHECK_PRODUCT_NOT_SUPPORT_PICKUP"
  | "SITE_NOT_SUPPORT_PICKUP"
  | "SITE_SERVICE_PAUSE"
  | "CHECK_PRODUCT_STOCK_IS_ZERO";

export interface CartLine {
  cartId: string;
  userId: string;
  /** On the first line only: the most that one order may cost. */
  limitAmount?: number;
  productCode: string;
  productId: string;
  quantity: number;
  distribution: Distribution;
  distributionId: string;
  storeName: string;
  /** "Y": a transfer to the store. */
  noStockPickup: Flag | "";
  /** The store's province, city and district. */
  address: string[];
  /** One of `CartLineStatus`, or a status that this module does not know. */
  status: string;
  /** Stock of the line's own place. */
  stock?: number;
  hasStock?: Flag;
  /** Stock of the warehouse, from which a store can be supplied. */
  skuExpressStock?: number;
  check: boolean;
  limitNum: number;
  preSaleType?: string;
  saleEquipment?: string;
  notice: string;
  pickupsign: Flag | "";
  bundleInfo?: CartBundle;
  productDetail: { summaryInfo: ProductSummary; productDetailInfo: SkuRow; intenCode?: string };
}

export interface CartBundle {
  bundledId: string;
  bundledName: string;
  bundledNumber: number;
  line: { spuCode: string }[];
  productId: string;
  productCode: string;
}

export interface CartInsertLine {
  productCode: string;
  productId: string;
  quantity: number | string;
  storeName?: string;
  /** Province, city and district. */
  address?: string[];
  distribution: Distribution;
  distributionId: string;
  noStockPickup?: Flag;
  addressId?: string;
  storeId?: string;
  saleEquipment?: string;
}

export interface PromotionActivity {
  id: string;
  activityName: string;
  isFreeExpressActivity: Flag;
}

export interface PromotionResult {
  distribution: Distribution;
  distributionId: string;
  noStockPickup: Flag | "";
  activities: PromotionActivity[];
  products: { productDetailInfo: Pick<SkuRow, "productId"> }[];
  gifts: GiftOffer[];
  /** `transfer`: the amount after promotions. */
  activityPrice: { transfer: number | string };
}

export interface DeliveryGroupGoods {
  checked: boolean;
  approval: string;
  productCode: string;
  productId: string;
  quantity: number;
  enabledFlag: string;
}

export interface DeliveryGroup {
  distributionId: string;
  checked: boolean;
  goods: DeliveryGroupGoods[];
  distribution: Distribution;
  saleChannel: string;
  noStockPickup?: Flag;
  userId: string;
}

export interface BundleCheckItem {
  productId: string;
  productCode: string;
  quantity: number;
  distribution: Distribution;
  distributionId: string;
  noStockPickup?: Flag;
}

export interface BundleCheckResult {
  distribution: Distribution;
  distributionId: string;
  noStockPickup: Flag | "";
  bundledId: string;
  /** Pieces that lack to a whole bundle; null when it is complete. */
  alsoNeedBuy: number | null;
}
