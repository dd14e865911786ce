/** A placed order as the order screens work with it: read once, with nothing missing. */
import type { Distribution } from "../../records/cart";
import type { Flag } from "../../records/envelope";
import type { OrderLineSign, OrderStatus } from "../../records/orders";
import { filled } from "../../script/backend/filled";
import { formatDate } from "../../script/formats";

/** A code that did not come is "". */
const code = <Code extends string>(): Code | "" => "";
/** An amount that did not come is no amount of 0. */
const amount = Number.NaN;

const blankLine = {
  detailId: "",
  sign: code<OrderLineSign>(),
  isGift: code<Flag>(),
  status: code<OrderStatus>(),
  productCode: "",
  productId: "",
  name: "",
  quantity: 0,
  isCommented: code<Flag>(),
  isClosedAfterSale: code<Flag>(),
  fees: { unitPrice: amount },
  productDetailInfo: { colorCode: "", styleText: "", sizeText: "" },
};

const blankTraceEntry: { context?: string | null; traceStatus: string; create_date: number } = {
  traceStatus: "",
  create_date: 0,
};

const blankParcel = {
  logisticsCompanies: "",
  logisticsNumber: "",
  linKInfos: [blankTraceEntry],
  orderEntry: [{ orderEntry: "", shippingQuantity: 0 }],
};

const blankOrder = {
  orderId: "",
  parentId: "",
  creationTime: 0,
  status: code<OrderStatus>(),
  distribution: code<Distribution>(),
  payMethod: "",
  price: {
    total: amount,
    discount: 0,
    additionalDiscount: 0,
    freight: amount,
    account: amount,
    deposit: 0,
    restAccount: 0,
  },
  details: [blankLine],
  address: {
    state: "",
    city: "",
    district: "",
    name: "",
    userPhone: "",
    fixPhone: "",
    detailAddress: "",
    address: "",
    streetName: "",
    buildingName: "",
    siteName: "",
    storeName: "",
    businessTime: "",
    storePhone: "",
  },
  pickupId: "",
  showPickup: false,
  supportComment: code<Flag>(),
  isCommented: code<Flag>(),
  payTimer: code<Flag>(),
  payDeadline: 0,
  payIntervalMills: 0,
  node: [{ step: "", date: 0 }],
  closeReason: "",
  pointInfo: { phone: "", workTime: "" },
  timedDelivery: { expressCompany: "", planMinDeliveryDate: 0, planMaxDeliveryDate: 0 },
  consignmentLinkInfo: [blankParcel],
};

export type Line = typeof blankLine;
export type Parcel = typeof blankParcel;
/** Of the last three it matters whether they are there at all. */
export type Order = typeof blankOrder & {
  shipType?: string | null;
  presaleActivityInfo?: unknown;
  paymentDate?: unknown;
};

export const readOrder = (sent: unknown): Order => filled(blankOrder, sent);
export const readParcel = (sent: unknown): Parcel => filled(blankParcel, sent);

export const isBought = ({ isGift }: Line): boolean => isGift === "N";

/** Gifts count too. */
export const piecesOf = ({ details }: Order): number => details.reduce((sum, { quantity }) => sum + quantity, 0);

export const orderDate = (ms: number | undefined): string => formatDate(ms, "DD.MM.YYYY");

/** Opening hours come as one text, their parts joined by commas. */
export const hoursOnLines = (hours: string): string => hours.replace(/,\s*/g, ",\n");
