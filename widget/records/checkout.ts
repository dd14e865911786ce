import type { Distribution, PromotionActivity } from "./cart";
import type { Coupon } from "./customer";
import type { Flag, ReplyEnvelope } from "./envelope";
import type { GiftOffer, ProductSummary, ReturnPolicyFlag, SkuRow } from "./goods";

export type PayMethod = "online" | "cash";

export interface TempOrderProduct {
  distribution: Distribution;
  distributionId: string;
  productId: string;
  productCode: string;
  quantity: number;
  price: number;
  cartId?: string;
  addressId: string;
  presaleActivityId: string;
  revisions: never[];
  noStockPickup?: Flag;
  saleEquipment?: string;
}

export interface TempOrderActivityGroup {
  distribution: Distribution;
  distributionId: string;
  activity: PromotionActivity[];
}

export interface TempOrderGift {
  activityId: string;
  productId: string;
  productCode: string;
  quantity: number;
}

export interface TempOrderRequest {
  creationTime: number;
  saleChannel: "APP";
  products: TempOrderProduct[];
  activities: TempOrderActivityGroup[];
  /** Not sent by buy now. */
  gifts?: TempOrderGift[];
  userId?: string;
  continueCreate?: string;
  formSiteId?: string;
}

/** One line of the list that the carrier and fee query of a confirmation sends. */
export interface StockQueryItem {
  distribution: Distribution;
  productCode: string;
  productId: string;
  /** "" for a courier order. */
  storeId: string;
  quantity: number | string;
  freightTemplateId: string;
}

/** Which road led to a confirmation: "1" the cart, "2" buy now, 3 a pre-sale deposit, 4 its balance, 5 a list of ids. */
export type CheckoutSource = "1" | "2" | 3 | "4" | 4 | "5";

export interface TempOrderIdGroup {
  tempIds: string[];
}

export interface TempOrderQueryItem {
  tempId: string;
  /** Absent: as stored; "": none. */
  couponId?: string;
}

export interface TempOrderPrice {
  total: number;
  discount: number;
  additionalDiscount: number;
  freight: number;
  account: number;
  deposit: number;
  restAccount: number;
}

export interface TempOrderLine {
  productId: string;
  productCode: string;
  quantity: number;
  bundledName?: string;
  productPromotionPrice: number;
  productTotaldiscount: number;
  summaryInfo: Pick<ProductSummary, "code" | "originPrice" | "isShoesFlag"> & {
    isNoReasonToReturn: ReturnPolicyFlag | "";
  };
  productDetailInfo: SkuRow;
  presaleActivityInfo?: {
    timeType: string;
    beginDeliveryTime: number;
    afterPayDay: number;
    finalDateBegin: number;
    finalDateEnd: number;
  };
}

/** Home, pick point or store; each way fills its own fields. */
export interface TempOrderAddress {
  /** Its presence says that a home order has an address. */
  address?: string;
  detailAddress?: string;
  provinceName?: string;
  cityName?: string;
  districtName?: string;
  streetName?: string;
  buildingName?: string;
  name?: string;
  lastName?: string;
  firstName?: string;
  middleName?: string;
  userPhone?: string;
  fixPhone?: string;
  nationalCode?: string;
  state?: string;
  city?: string;
  district?: string;
  code?: string;
  zipcode?: string;
  cityKladrId?: string;
  latitude?: string;
  longitude?: string;
  siteName?: string;
  shipPointId?: string;
  region?: string;
  street?: string;
  house?: string;
  workTime?: string;
  distance?: string | number;
  storeName?: string;
  notice?: string;
  businessTime?: string;
  storePhone?: string;
}

export interface TempSubOrder {
  orderNum: string;
  shipType: string;
  address: TempOrderAddress;
  addressId: string;
  originAddress: { addressId: string };
  /** "last first middle" */
  userName: string;
  userPhone: string;
  nationalCode: string;
  planExpressCompany: string;
  planMinDeliveryDate: number;
  planMaxDeliveryDate: number;
  /** As they were stored with the carrier. */
  zipCode?: string;
  dpdId?: string;
  deliveryCost: number;
  presaleActivityId: string;
  presaleActivityCommon?: { timeType: string; beginDeliveryTime: number; afterPayDay: number };
  noStockPickup: Flag | "";
  siteId: string;
  price: TempOrderPrice;
  products: TempOrderLine[];
}

/** An order being confirmed. */
export interface TempOrder {
  tempId: string;
  userId: string;
  distribution: Distribution;
  distributionId: string;
  couponId: string;
  coupons: Coupon[];
  /** The coupon applied, "" when none. */
  optimumCoupon: { couponId: string; name: string };
  payMethod: PayMethod;
  saleChannel: string;
  price: TempOrderPrice;
  activities: PromotionActivity[];
  giftActivities: GiftOffer[];
  orders: TempSubOrder[];
}

export interface CarrierOption {
  expressCompany: string;
  price: number;
  minDeliveryDay: number;
  maxDeliveryDay: number;
}

export interface TempOrderOtherInfo {
  tempId: string;
  payMethod: PayMethod;
  planExpressCompany: string;
  planMinDeliveryDate: number | string;
  planMaxDeliveryDate: number | string;
  freightTemplateId: number | null;
  dpdId: string;
  zipCode: string;
}

export interface TempOrderAddressUpdate {
  distribution: Distribution;
  tempId: string;
  distributionId: string;
  shipType?: string;
  originAddress?: { addressId: string };
  /** Empty on the way back from a pick point. */
  contact?: { userPhone?: string; name?: string; lastName?: string; firstName?: string; middleName?: string };
}

export interface OrderInvoice {
  type: string;
  title: string;
  content: string;
  taxpayerId: string;
  needInvoice: boolean;
  isCreate: boolean;
  invoiceUrl?: string;
}

/** Where the gifts of a balance go. */
export type GiftAddress = Pick<
  TempOrderAddress,
  "name" | "fixPhone" | "userPhone" | "address" | "zipcode" | "state" | "city" | "district"
>;

export interface FormalOrderInfo {
  tempId: string;
  couponsId: string;
  currency: string;
  saleChannel: string;
  /**
   * The customer's message to the shop, her note, and a remark on the order. No page has fields for them. The back end
   * expects the courier page to say so in words, and nothing from the others.
   */
  buyerMessage: string;
  buyerMemo: string;
  markDesc: string;
  deliveryTime: string;
  deliveryDate?: string;
  activities: PromotionActivity[];
  gifts: (TempOrderGift & { distribution: Distribution; distributionId: string })[];
  /** Only on the first entry. */
  giftAddress?: GiftAddress;
}

export interface FormalOrderRequest {
  orderInfos: FormalOrderInfo[];
  invoice?: OrderInvoice;
  creationTime: number;
  /** With two decimals. */
  totalAccount: string;
  /** true: the ordered lines leave the cart. */
  flashCart: boolean;
}

/** Orders as the customer saw them when she tapped, and the request that places them. */
export interface Placing {
  orders: readonly TempOrder[];
  body: FormalOrderRequest;
}

export type AmountSource = "DEPOSIT" | "REST_PAY" | "FULL_PAY";

export interface FormalOrderReply {
  orderId: string[];
  /** The payment batch. */
  parentId: string;
  payIntervalMills: number;
  sourceOfAmount: AmountSource;
  payDeadline: number;
}

/** A refusal to place may name the product or the store that it is about. */
export interface FormalOrderRefusal extends ReplyEnvelope {
  fullName?: string;
  storeName?: string;
}

/** Same-day delivery from a store. All times are hours: of the day, or spans. */
export interface SpeedDeliverySettings {
  speedFastBaseFee: number;
  speedFastIncreaseFee: number;
  speedFastStockTime: number;
  speedFastModifyReserveTime: number;
  speedFastPayTimeOut: number;
  speedFastArriveTimeMin: number;
  speedFastArriveTimeMax: number;
  speedFastInterval: number;
}
