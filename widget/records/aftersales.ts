/** Cancellations, refunds, returns and exchanges. Amounts are roubles, times milliseconds. */
import type { Distribution } from "./cart";
import type { PayMethod } from "./checkout";
import type { Flag } from "./envelope";
import type { OrderStatus } from "./orders";

/** Before shipment and cancellations; money alone after shipment; goods and money; the deposit of a pre-sale. */
export type RefundType = "REFUND_UNSHIPPED" | "REFUND_SHIPPED" | "REFUND_RETURN" | "REFUND_DEPOSIT";

export type RefundStatus =
  | "RETURN_UNAPPROVED"
  | "WAIT_SEND_WH"
  | "WAIT_SEND_STORE"
  | "WAIT_RETURN_STORE"
  | "WAIT_CONFIRM"
  | "BUYER_UNCONFIRMED"
  | "REFUND_UNAPPROVED"
  | "REFUSED"
  | "SUCCESS"
  | "OFFLINE_SUCCESS"
  | "FAILED"
  | "CLOSED"
  | "TIME_CLOSED";

/** By courier to the warehouse, by courier to a store, brought to a store. */
export type ReturnWay = "EXPR_WAREHOUSE" | "EXPR_STORE" | "SELF_STORE";

export type RefundMethod = "BANK_TRANSFER" | "POSTAL_TRANSFER";

export interface AfterSalesReason {
  value: string;
  /** What the customer reads; a record names its reason by this text. */
  meaning: string;
  /** "Y": a compensation may be asked for. */
  relatedcomp: Flag;
  /** "Y": the delivery fee is refunded. */
  freightFlag: Flag;
}

/** What every record says of the goods that it is about. */
export interface ClaimedGoods {
  productCode: string;
  colorCode: string;
  name: string;
  styleText: string;
  sizeText: string;
}

export interface ReturnWarehouse {
  code: string;
  displayName: string;
  address: string;
  contactNumber: string;
}

export interface ReturnStore {
  displayName: string;
  address: string;
  contactNumber: string;
  businessHours: string;
}

/** One line of an order, and what is left of it to claim. */
export interface RefundInfo {
  /** Applications that have not come to their end. */
  notEndNum: number;
  /** Pieces shipped, and pieces claimed by returns and exchanges. */
  deliveryNum: number;
  count: number;
  /** Money claimed by returns, by refunds without a return, by exchanges. */
  shippMoney: number;
  refundMoney: number;
  replaceAmount: number;
  /** "N": the delivery fee may still be refunded. */
  isFreightFlag: Flag;
  freight: number;
  payMethod: PayMethod;
  paytime: { paymentTime: number; depositPayDate: number };
  /** Lines of the order without a refund: the last one takes the delivery fee along. */
  remaining: number;
  /** An amount, in spite of its name. */
  maxCompensateRation: number;
  orderDate: number;
  distribution: Distribution;
  warehouseList: ReturnWarehouse[];
  store: ReturnStore[];
  orderInfo: ClaimedGoods & {
    orderId: string;
    detailId: string;
    productId: string;
    quantity: number;
    /** Paid for a piece; the last piece takes what rounding leaves over. */
    unitPrice: number;
    lastPrice: number;
    totalFee: number;
    depositAmount: number;
  };
}

/** Whom the refund of an order goes to that was paid at the door. Never logged or stored on the device. */
export interface CashRefundDetails {
  refundMethod: RefundMethod;
  bank: string;
  bankAccount: string;
  identificationCode: string;
  correspondingAccount: string;
  seriesNo: string;
  passportNumber: string;
  passportPlace: string;
  /** 08:00 local time of that day. */
  passportDate: number | "";
  residentialAddress: string;
  lastName: string;
  firstName: string;
  middleName: string;
  contactPhone: string;
  email: string;
}

interface LineApplication {
  orderId: string;
  productId: string;
  detailId: string;
  /** The `value` of a reason. */
  refundReason: string;
  refundDesc: string;
  compensateMoney: string;
}

interface ShippedApplication extends LineApplication, CashRefundDetails {
  /** "Y": the amount holds the delivery fee. */
  isAddFreight: Flag;
  refundAmount: string;
  paths: string[];
  isFullAmount: Flag;
}

export interface ReturnRefundApplication extends ShippedApplication {
  returnQuantity: string;
  /** Of the warehouse. */
  code: string;
  refundAddr: ReturnWarehouse;
  returnWay: ReturnWay;
}

export interface ShippedRefundApplication extends ShippedApplication {
  refundAddr: "";
  returnWay: "";
}

export interface UnshippedRefundApplication extends LineApplication {
  /** The number 1 cancels an order that was to be paid at the door. */
  refundMoney: string | 1;
}

export interface DepositRefundApplication extends LineApplication {
  refundMoney: string;
}

export interface WholeOrderRefundApplication {
  orderId: string;
  refundReason: string;
  refundDesc: string;
  refundAmount: string;
}

export interface WholeRefundLine extends ClaimedGoods {
  lastPrice: number;
  quantity: number;
}

/** What the cancellation of a whole order would give back. */
export interface WholeRefundInfo {
  orderDate: number;
  refundMoney: number;
  orderInfo: WholeRefundLine[];
}

export interface WholeRefundDetail {
  creationTime: number;
  reason: string;
  refundDesc: string;
  returnMoney: number;
  refundStatus: RefundStatus;
  orderInfo: WholeRefundLine[];
}

interface RefundFacts extends ClaimedGoods {
  refundId: string;
  refundStatus: RefundStatus;
  /** "Y": the back office has looked at it. */
  approvedFlag: Flag;
  orderId: string;
  refundAmount: number;
  creationTime: number;
  distribution: Distribution;
  /** Deadline of the customer's next step; 0 = none. */
  timeOut: number;
}

export interface RefundListItem extends RefundFacts {
  refundType: RefundType;
  /** Where it is not empty, it stands for `orderId`. */
  originalOrderId: string;
  productId: string;
}

export interface RefundDetail extends RefundFacts, Omit<CashRefundDetails, "refundMethod"> {
  detailId: string;
  unitPrice: number;
  lastPrice: number;
  quantity: number;
  deliveryNum: number;
  payedTime: number;
  returnWay: ReturnWay | "";
  /** The `meaning` of a reason. */
  reason: string;
  /** Why the shop refuses, or proposes something else. */
  refuseRefundReason: string;
  returnQuantity: number;
  /** The most pieces, and the most money without the delivery fee. */
  returnNum: number;
  returnMoney: number;
  /** "" where none was asked for. */
  compensation: number | "";
  maxCompensateRation: number;
  freight: number;
  isFreightFlag: Flag;
  /** "Y": the shop pays the way back; "N": the customer does. */
  isReasonFreight: Flag | "";
  refundDesc: string;
  paths: string[];
  logisticsCompanies: string;
  logisticsNumber: string;
  refundReceiver: string;
  address: ReturnStore & { provinces: string };
  payMethod: PayMethod;
  refundMethod: RefundMethod | "";
}

/** The parcel in which goods go back. */
export interface LogisticsUpload {
  /** Id of the record. */
  code: string;
  /** Of a return, of an exchange. */
  codeType: "RF" | "RP";
  logisticsCompanies: string;
  logisticsNumber: string;
  returnTime: string;
}

/** The customer's answer to the shop's proposal. */
export interface NegotiationConfirmation {
  refundType: "REFUND_SHIPPED" | "REFUND_RETURN";
  refundReason: string;
  refundDesc: string;
  refundAmount: string;
  refundId: string;
  oldPaths: string[];
  newPaths: string[];
  compensateMoney: string;
  returnWay: ReturnWay | "";
  refundAddr: ReturnWarehouse | ReturnStore | Record<string, never>;
  returnQuantity: string;
}

export type ReplaceReturnStatus =
  "UNUPLOAD_EXPR" | "UNCONFIRM_RCV" | "INBOUND" | "CANCELLED" | "CLOSED" | "TIME_CLOSED";

/** Codes of province, city and district, and the street line. */
export interface CodedAddress {
  state: string;
  city: string;
  district: string;
  address: string;
}

export interface ExchangeLegs {
  /** The order that brings the replacement. */
  renewal: {
    r_status: OrderStatus;
    r_orderId: string;
    r_name: string;
    r_style: string;
    r_size: string;
    r_productCode: string;
    r_colorCode: string;
    r_address: CodedAddress & { consignee: string; mobilenumber: string; fixednumber: string };
  };
  /** The goods that go back. */
  back: {
    b_status: ReplaceReturnStatus;
    b_replaceId: string;
    b_creationTime: number;
    b_timeOut: number;
    b_name: string;
    b_style: string;
    b_size: string;
    b_productCode: string;
    b_colorCode: string;
    b_logisticsCompanies: string;
    b_logisticsNumber: string;
    /** `type` "STORE": to a store; any other: to the online shop. */
    b_replaceAddr: CodedAddress & { type: string; displayName: string; contactNumber: string };
  };
}

/** The whole `resp` of its reply. */
export type ExchangeDetail = [ExchangeLegs, { reason: string; replaceDesc?: string }];
