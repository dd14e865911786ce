/** What the back end knows of a line for after-sales. */
import type { ClaimedGoods, RefundInfo } from "../../records/aftersales";
import * as api from "../../script/backend/endpoints";
import { readRecord } from "./readRecord";

export const blankGoods: ClaimedGoods = { productCode: "", colorCode: "", name: "", styleText: "", sizeText: "" };

/** A sum that did not come is no number: nobody must claim 0 for it. */
const blank: RefundInfo = {
  notEndNum: Number.NaN,
  deliveryNum: 0,
  count: 0,
  shippMoney: 0,
  refundMoney: 0,
  replaceAmount: 0,
  isFreightFlag: "Y",
  freight: 0,
  payMethod: "online",
  paytime: { paymentTime: 0, depositPayDate: 0 },
  remaining: 0,
  // Without a limit nothing is cut.
  maxCompensateRation: Number.POSITIVE_INFINITY,
  orderDate: 0,
  distribution: "EXPRESS",
  warehouseList: [],
  store: [],
  orderInfo: {
    ...blankGoods,
    orderId: "",
    detailId: "",
    productId: "",
    quantity: 0,
    unitPrice: Number.NaN,
    lastPrice: Number.NaN,
    totalFee: Number.NaN,
    depositAmount: Number.NaN,
  },
};

/** Nothing when it could not be read, or lacks what the caller `needs`. Warehouses and stores stay as they came. */
export const readRefundInfo = (detailId: string, needs?: (info: RefundInfo) => boolean) =>
  readRecord(api.seeRelatedProductsAndOrderDetails, detailId, blank, needs);
