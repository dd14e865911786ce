import type { FormalOrderReply, TempOrder } from "../../../records/checkout";
import type { OrderRecord } from "../../../records/orders";
import * as api from "../../../script/backend/endpoints";
import { filled } from "../../../script/backend/filled";
import { newDataRequest } from "../../../script/backend/requests";
import { kopecks } from "../../../script/formats";

export const blankReply: FormalOrderReply = {
  orderId: [""],
  parentId: "",
  payIntervalMills: 0,
  sourceOfAmount: "FULL_PAY",
  payDeadline: 0,
};

/** The answer to a placing; nothing when it doesn't say what there is to pay for. */
export function readPlaced(sent: unknown): FormalOrderReply | undefined {
  const placed = filled(blankReply, sent);
  return placed.orderId[0] && placed.parentId ? placed : undefined;
}

const goods = (lines: { productId: string; quantity: number }[]) =>
  lines
    .map(({ productId, quantity }) => `${productId}×${quantity}`)
    .sort()
    .join();

/** An older order is an earlier purchase of the same goods; the device's clock may be off by some minutes. */
const fresh = 30 * 60_000;

function isSamePurchase(order: TempOrder, placed: OrderRecord, now: number): boolean {
  if (now - placed.creationTime > fresh || placed.distribution !== order.distribution) return false;
  if (placed.payMethod !== order.payMethod) return false;
  if (kopecks(placed.price?.account) !== kopecks(order.price.account)) return false;
  const bought = (placed.details ?? []).filter(({ isGift }) => isGift !== "Y");
  return goods(bought) === goods(order.orders.flatMap(({ products }) => products));
}

/** The answer that placing these orders gave, read from the newest placed ones; nothing when those are another purchase. */
export function placedAs(
  orders: readonly TempOrder[],
  newest: readonly OrderRecord[],
  now: number,
): FormalOrderReply | undefined {
  const found: OrderRecord[] = [];
  const batch = newest.filter(({ parentId }) => parentId === newest[0]?.parentId);
  for (const order of orders) {
    const same = batch.find((placed) => !found.includes(placed) && isSamePurchase(order, placed, now));
    if (!same) return undefined;
    found.push(same);
  }
  // An order that is paid at the door has no time to pay.
  const timed = found.find(({ payDeadline }) => payDeadline) ?? found[0];
  if (!timed) return undefined;
  return readPlaced({
    orderId: found.map(({ orderId }) => orderId),
    parentId: timed.parentId,
    payIntervalMills: timed.payIntervalMills,
    payDeadline: timed.payDeadline,
    sourceOfAmount: timed.details.at(-1)?.status === "WAIT_DEPOSIT_PAY" ? "DEPOSIT" : "FULL_PAY",
  });
}

const unseen = { refused: "return", quiet: true, resp: "optional" } as const;

async function areGone(orders: readonly TempOrder[]): Promise<boolean> {
  const left = await newDataRequest(api.tempOrders, { ...unseen, body: orders.map(({ tempId }) => ({ tempId })) });
  return left !== undefined && !(left.success && left.resp.length > 0);
}

/**
 * The answer to a placing can get lost on its way. The temporary orders tell: once they are placed they are gone, and
 * the customer's newest orders have taken their place.
 */
export async function findPlaced(orders: readonly TempOrder[]): Promise<FormalOrderReply | undefined> {
  if (!(await areGone(orders))) return undefined;
  const newest = await newDataRequest<OrderRecord>(api.queryForUserOrders, { ...unseen, path: [1, orders.length] });
  return placedAs(orders, newest?.resp ?? [], Date.now());
}

/** A balance makes no new orders: once it is placed, the pre-sale orders themselves wait for one payment. */
export async function findPlacedBalance(orders: readonly TempOrder[]): Promise<FormalOrderReply | undefined> {
  if (!(await areGone(orders))) return undefined;
  const orderId = orders.flatMap((order) => order.orders.map(({ orderNum }) => orderNum));
  const replies = await Promise.all(
    orderId.map((path) => newDataRequest<OrderRecord | null>(api.queryOneOrderDetails, { ...unseen, path })),
  );
  const held = replies.map((reply) => reply?.resp[0]);
  const [first] = held;
  if (!first || !held.every((order) => order?.status === "UNPAID" && order.parentId === first.parentId))
    return undefined;
  const { parentId, payIntervalMills, payDeadline } = first;
  return readPlaced({ orderId, parentId, payIntervalMills, payDeadline, sourceOfAmount: "REST_PAY" });
}
