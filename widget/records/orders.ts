import type { Distribution } from "./cart";
import type { OrderInvoice, PayMethod, TempOrderAddress, TempOrderPrice } from "./checkout";
import type { Flag } from "./envelope";
import type { ProductSummary, SkuRow } from "./goods";

export type OrderStatus =
  | "UNPAID"
  | "WAIT_SHIP"
  | "PARTIAL_SHIP"
  | "SHIPPED"
  | "WAIT_PICK"
  | "FINISHED"
  | "CANCELLED"
  | "CLOSED"
  | "WAIT_BACK"
  | "WAIT_CONFIRM"
  | "ORDER_TYPE"
  | "WAIT_DEPOSIT_PAY"
  | "WAIT_REST_PAY"
  | "REST_PAY_CANCELLED";

/** After-sales mark of a line. */
export type OrderLineSign = "DEFAULT" | "REFUND" | "AFTERSALE" | "REFUNDAF" | "NOTDELIVERREFUSED";

export interface OrderLine {
  detailId: string;
  orderId: string;
  sign: OrderLineSign;
  isGift: Flag;
  status: OrderStatus;
  productCode: string;
  productId: string;
  name: string;
  quantity: number;
  isCommented: Flag;
  /** "N" while goods can be sent back. */
  isClosedAfterSale: Flag;
  /** Of one piece as bought, and paid for the line. */
  fees: { unitPrice: number; totalFee: number };
  summaryInfo: ProductSummary;
  productDetailInfo: SkuRow;
}

/** A placed order. */
export interface OrderRecord {
  orderId: string;
  /** Orders placed together are paid under one batch. */
  parentId: string;
  creationTime: number;
  status: OrderStatus;
  distribution: Distribution;
  payMethod: PayMethod;
  price: TempOrderPrice;
  details: OrderLine[];
  address: TempOrderAddress;
  pickupId: string;
  /** The customer may open the pick-up voucher. */
  showPickup: boolean;
  supportComment: Flag;
  isCommented: Flag;
  /** "Y": the time to pay is counted down. */
  payTimer: Flag;
  payDeadline: number;
  payIntervalMills: number;
  /** Present on a pre-sale order only. */
  presaleActivityInfo?: object;
  node: { step: string; date: number }[];
  closeReason: string;
  shipType: string;
  pointInfo: { phone: string; workTime: string } | null;
  timedDelivery: { expressCompany: string; planMinDeliveryDate: number; planMaxDeliveryDate: number };
  invoice: OrderInvoice;
  paymentDate?: number;
  noStockPickup: Flag | "";
  /** Empty while nothing has been shipped. */
  consignmentLinkInfo: ParcelRecord[];
}

/** What the order list and the bin are asked for; nothing means the last three months. */
export interface OrderQuery {
  /** An order's number, or a part of a product's name. */
  orderId?: string;
  payMethod?: string;
  status?: string;
  timeZone?: "THREE_MONTH" | "SIX_MONTH" | "YEAR";
  yearNumber?: string;
}

export type TraceStatus =
  | "X_WAIT_ALLOCATION"
  | "X_PACKAGED"
  | "X_OUT_WAREHOUSE"
  | "X_ALLOCATION_NOTIFIED"
  | "X_SHOP_ALLOCATION"
  | "X_COMMODITY_CONFIRM"
  | "X_PLACED"
  | "X_RETURNED";

export interface TraceEntry {
  /** Where it is null or absent, the code speaks. */
  context?: string | null;
  traceStatus: TraceStatus;
  create_date: number;
}

export interface ParcelRecord {
  /** The carrier's name. */
  logisticsCompanies: string;
  logisticsNumber: string;
  /** The newest last. */
  linKInfos: TraceEntry[];
  /** The inner `orderEntry` is the `detailId` of a line. */
  orderEntry: { orderEntry: string | number; shippingQuantity: number }[];
}

export type PickupCodeStatus = "UNPICKED" | "PICKED" | "EXPIRED" | "INVALID";

export interface PickupCode {
  /** The code itself. */
  msgCode: string;
  status: PickupCodeStatus;
  /** Base64 text of a PNG picture. */
  qrcodeStr: string;
  /** What became of the code. */
  opration?: string;
}

/** What a store order is handed out for. */
export interface PickupVoucher {
  pickupId: string;
  orderId: string;
  orderStatus: OrderStatus;
  /** The first of `codes`: the current one. */
  code: PickupCode;
  codes: PickupCode[];
  startDate: number;
  expiredDate: number;
  notice: string | null;
  /** Only "Y" is listed. */
  visible: Flag;
  longitude: string;
  latitude: string;
  receivingInfo: {
    /** Of the store. */
    code: string;
    storeName: string;
    name: string;
    userPhone: string;
    nationalCode: string;
    notice: string;
    businessTime: string;
    storePhone: string;
    city: string;
    address: string;
  };
}

export interface AfterSalesEntry {
  id: string;
  status: string;
  /** "Y": for its reason the shop pays the way back. */
  isReasonFreight: Flag;
}

/** The exchanges, returns and refunds of one line. */
export interface AfterSalesSummary {
  replaces: AfterSalesEntry[];
  returns: AfterSalesEntry[];
  refunds: AfterSalesEntry[];
}

/** A line as the order list offers it for a review. */
export interface ReviewCandidate {
  status: OrderStatus | "";
  isGift: Flag | "";
  productCode: string;
  styleText: string;
  sizeText: string;
  productId: string;
  detailId: string;
  orderId: string;
  colorCode: string;
  titleName: string;
  isCommented: Flag | "";
}

/** The order list's filter, as the screens that it opens get it and give it back. */
export interface SearchCriteria {
  /** The payment method. */
  distribution: string;
  orderStatus: string;
  timeZone: string;
  orderId: string;
}
