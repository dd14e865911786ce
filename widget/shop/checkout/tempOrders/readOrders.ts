/** Temporary orders as they come from the back end: a field that is missing stops no page. */
import type { TempOrder, TempOrderLine, TempOrderPrice, TempSubOrder } from "../../../records/checkout";
import { filled } from "../../../script/backend/filled";
import { blankOffer } from "../../gifts/gifts";

const blankPrice: TempOrderPrice = {
  total: 0,
  discount: 0,
  additionalDiscount: 0,
  freight: 0,
  account: Number.NaN,
  deposit: 0,
  restAccount: 0,
};

export const blankLine: TempOrderLine = {
  productId: "",
  productCode: "",
  quantity: 1,
  productPromotionPrice: 0,
  productTotaldiscount: 0,
  summaryInfo: { code: "", originPrice: 0, isShoesFlag: "N", isNoReasonToReturn: "" },
  productDetailInfo: {
    productId: "",
    productCode: "",
    name: "",
    sizeText: "",
    styleText: "",
    colorNo: "",
    colorCode: "",
    price: 0,
    priceType: "",
  },
};

export const blankPart: TempSubOrder = {
  orderNum: "",
  shipType: "",
  address: {},
  addressId: "",
  originAddress: { addressId: "" },
  userName: "",
  userPhone: "",
  nationalCode: "",
  planExpressCompany: "",
  planMinDeliveryDate: 0,
  planMaxDeliveryDate: 0,
  deliveryCost: 0,
  presaleActivityId: "",
  noStockPickup: "",
  siteId: "",
  price: { ...blankPrice, account: 0 },
  products: [blankLine],
};

export const blankOrder: TempOrder = {
  tempId: "",
  userId: "",
  distribution: "EXPRESS",
  distributionId: "",
  couponId: "",
  coupons: [],
  optimumCoupon: { couponId: "", name: "" },
  payMethod: "online",
  saleChannel: "",
  price: blankPrice,
  // The request to place an order names them as they came.
  activities: [],
  giftActivities: [blankOffer],
  orders: [blankPart],
};

const isWhole = ({ tempId, price, orders }: TempOrder) =>
  tempId !== "" && !Number.isNaN(price.account) && orders.length > 0;

/** Nothing when there is no order, or one that doesn't say what is bought and for how much. */
export function readOrders(sent: unknown[]): TempOrder[] | undefined {
  const orders = filled([blankOrder], sent);
  return orders.length > 0 && orders.every(isWhole) ? orders : undefined;
}

/** What an order is for: it is one, but for the balance of several pre-sale orders. */
export const partOf = (order: TempOrder): TempSubOrder => order.orders[0] ?? { ...blankPart, products: [] };
