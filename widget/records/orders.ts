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
}
