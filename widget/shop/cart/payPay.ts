/**
 * The order form that the back end has for deposits. No control of this edition sends it: here a deposit goes by buy
 * now, and the back end tells it by the goods.
 */
import type { TempOrderIdGroup } from "../../records/checkout";
import type { PresaleInfo } from "../../records/goods";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { t } from "../../script/texts/fixed/requests";
import { buyNowOrder, type Purchase } from "./buyNow";

type Reserved = Pick<Purchase, "productCode" | "productId" | "quantity" | "distribution" | "store">;

/** Only a deposit for home delivery has a confirmation. */
export async function payPay(goods: Reserved, { preSaleId, skuInfo, spuEarnest }: PresaleInfo): Promise<void> {
  const price = skuInfo.find(({ skuCode }) => skuCode === goods.productId)?.skuEarnest ?? spuEarnest;
  const purchase = { ...goods, price, byTransfer: false, scanned: false, freightTemplateId: "" };
  const { formSiteId, products, ...request } = buyNowOrder(purchase, Date.now()).request;
  const map = {
    ...request,
    fromSiteId: formSiteId,
    products: products.map((product) => ({ ...product, presaleActivityId: preSaleId })),
  };
  const reply = await newDataRequest<TempOrderIdGroup>(api.createTempOrdersFromDeposit, { body: { map } });
  if (!reply) return;
  if (reply.resp.length === 0) return app.toast(t.request_error);
  if (goods.distribution === "EXPRESS") app.open("order_details_ems_win", { resp: reply.resp, source: 3 });
}
