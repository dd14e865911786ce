import type { Distribution } from "../../records/cart";
import type { CheckoutSource, StockQueryItem, TempOrderIdGroup, TempOrderRequest } from "../../records/checkout";
import type { GiftChoice } from "../../records/goods";
import { app } from "../../script/app";
import { newDataRequest } from "../../script/requests";
import { t } from "../../script/texts/fixed/cart";
import { t as common } from "../../script/texts/fixed/dialogs";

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

export type ConfirmationWindow = "order_details_ems_win" | "order_details_zt_win" | "settlement_win";

/** One order is confirmed on the page of its way of delivery, several together; without any there is nothing to open. */
export function confirmationWindow(
  groups: TempOrderIdGroup[],
  way: Distribution,
  source: CheckoutSource,
): ConfirmationWindow | undefined {
  const orders = groups.reduce((sum, group) => sum + group.tempIds.length, 0);
  if (orders === 0) return undefined;
  if (orders > 1 && source === "1") return "settlement_win";
  return way === "EXPRESS" ? "order_details_ems_win" : "order_details_zt_win";
}

/**
 * Turns a purchase into temporary orders and opens their confirmation. Gives back the refusal for the caller to react
 * to; nothing when the confirmation is open, or when the request layer has told of a failure already.
 */
export async function startOrder({ source, request, stock, gifts }: OrderStart): Promise<OrderRefusal | undefined> {
  const reply = await newDataRequest<TempOrderIdGroup>("balance", { body: { map: request }, refused: "return" });
  if (!reply) return undefined;
  if (!reply.success) return { msgCode: reply.msgCode, msg: reply.msg };

  const window = confirmationWindow(reply.resp, request.products[0]?.distribution ?? "EXPRESS", source);
  if (!window || !app.has(window)) {
    await app.alert(window ? t.not_yet : t.no_order, common.ok);
    return undefined;
  }
  app.open(window, { resp: reply.resp, queryStock: stock, source, ...(gifts && { selectedGifts: gifts }) });
  app.shared.set("winSource", app.window);
  return undefined;
}
