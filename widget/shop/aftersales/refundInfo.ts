/** What the back end knows of a line for after-sales. */
import type { ClaimedGoods, RefundInfo } from "../../records/aftersales";
import { app } from "../../script/app";
import * as api from "../../script/endpoints";
import { filled, isRecord } from "../../script/filled";
import { newDataRequest } from "../../script/requests";
import { t } from "../../script/texts/fixed/requests";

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
  maxCompensateRation: 0,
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
export async function readRefundInfo(
  detailId: string,
  needs: (info: RefundInfo) => boolean = () => true,
): Promise<RefundInfo | undefined> {
  const reply = await newDataRequest(api.seeRelatedProductsAndOrderDetails, { path: detailId, overlay: "own" });
  if (!reply) return undefined;
  const info = filled(blank, reply.resp[0]);
  return isRecord(reply.resp[0]) && needs(info) ? info : void app.toast(t.request_error);
}
