import type { FormalOrderReply, TempOrder } from "../../records/checkout";
import type { OrderRecord } from "../../records/orders";
import * as api from "../../script/endpoints";
import { kopecks } from "../../script/formats";
import { newDataRequest } from "../../script/requests";

const goods = (lines: { productId: string; quantity: number }[]) =>
  lines
    .map(({ productId, quantity }) => `${productId}×${quantity}`)
    .sort()
    .join();

/** An older order is an earlier purchase of the same goods; the device's clock may be off by some minutes. */
const fresh = 30 * 60_000;

/** The answer that placing this order gave, read from the placed one; nothing when the two are not the same purchase. */
export function placedAs(order: TempOrder, placed: OrderRecord | undefined, now: number): FormalOrderReply | undefined {
  if (!placed || now - placed.creationTime > fresh || placed.payMethod !== order.payMethod) return undefined;
  if (kopecks(placed.price.account) !== kopecks(order.price.account)) return undefined;
  const bought = placed.details.filter(({ isGift }) => isGift !== "Y");
  if (goods(bought) !== goods(order.orders.flatMap(({ products }) => products))) return undefined;
  const { orderId, parentId, payIntervalMills, payDeadline } = placed;
  const deposit = placed.details.at(-1)?.status === "WAIT_DEPOSIT_PAY";
  return {
    orderId: [orderId],
    parentId,
    payIntervalMills,
    payDeadline,
    sourceOfAmount: deposit ? "DEPOSIT" : "FULL_PAY",
  };
}

/**
 * The answer to a placing can get lost on its way. The temporary order tells: once it is placed it is gone, and the
 * customer's newest order has taken its place.
 */
export async function findPlaced(order: TempOrder): Promise<FormalOrderReply | undefined> {
  const body = [{ tempId: order.tempId }];
  const left = await newDataRequest<TempOrder>(api.tempOrders, { body, refused: "return", quiet: true });
  if (!left || left.success) return undefined;
  const newest = await newDataRequest<OrderRecord>(api.queryForUserOrders, {
    path: [1, 1],
    refused: "return",
    quiet: true,
  });
  return placedAs(order, newest?.resp?.[0], Date.now());
}
