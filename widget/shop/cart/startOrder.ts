import type { CheckoutSource, StockQueryItem, TempOrderIdGroup, TempOrderRequest } from "../../records/checkout";
import type { GiftChoice } from "../../records/goods";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { t as common } from "../../script/texts/fixed/dialogs";
import { t } from "../../script/texts/fixed/orderStart";
import { confirmationWindow } from "./confirmationWindow";

export interface OrderStart {
  source: CheckoutSource;
  request: TempOrderRequest;
  /** The same goods once more, as the carriers are asked about them. */
  stock: StockQueryItem[];
  /** Gifts chosen in the cart. */
  gifts?: GiftChoice[];
}

/** Why the back end made no order. */
export interface OrderRefusal {
  msgCode: string;
  msg: string;
}

/**
 * Turns a purchase into temporary orders and opens their confirmation. Gives back the refusal for the caller to react
 * to; nothing when the confirmation is open, or when the request layer has told of a failure already.
 */
export async function startOrder({ source, request, stock, gifts }: OrderStart): Promise<OrderRefusal | undefined> {
  const reply = await newDataRequest<TempOrderIdGroup>(api.balance, { body: { map: request }, refused: "return" });
  if (!reply) return undefined;
  if (!reply.success) return { msgCode: reply.msgCode, msg: reply.msg };

  const window = confirmationWindow(reply.resp, request.products[0]?.distribution ?? "EXPRESS", source);
  if (!window) {
    await app.alert(source === "1" ? `${t.no_order} ${t.still_in_cart}` : t.no_order, common.ok);
    return undefined;
  }
  app.open(window, { resp: reply.resp, queryStock: stock, source, ...(gifts && { selectedGifts: gifts }) });
  app.shared.set("winSource", app.window);
  return undefined;
}
