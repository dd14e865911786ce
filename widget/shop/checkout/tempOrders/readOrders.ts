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
  // No defaults are filled in: the request that places the order sends them back exactly as they came.
  activities: [],
  giftActivities: [blankOffer],
  orders: [blankPart],
};

const isWhole = ({ tempId, price, orders }: TempOrder) =>
  tempId !== "" && !Number.isNaN(price.account) && orders.length > 0;

/** Gives nothing when the list is empty, or when an order lacks its id, its total or its contents. */
export function readOrders(sent: unknown[]): TempOrder[] | undefined {
  const orders = filled([blankOrder], sent);
  return orders.length > 0 && orders.every(isWhole) ? orders : undefined;
}

/**
 * The first entry of `orders`, with address, carrier and goods. There is only one, except in the balance of several
 * pre-sale orders.
 */
export const partOf = (order: TempOrder): TempSubOrder => order.orders[0] ?? { ...blankPart, products: [] };
