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

/** Reads the answer to a placing; nothing when it lacks the ids that the payment needs. */
export function readPlaced(sent: unknown): FormalOrderReply | undefined {
  const placed = filled(blankReply, sent);
  return placed.orderId[0] && placed.parentId ? placed : undefined;
}

const goods = (lines: { productId: string; quantity: number }[]) =>
  lines
    .map(({ productId, quantity }) => `${productId}×${quantity}`)
    .sort()
    .join();

/**
 * An order older than this is taken for an earlier purchase of the same goods. Generous, as the device's clock may be
 * off.
 */
const fresh = 30 * 60_000;

function isSamePurchase(order: TempOrder, placed: OrderRecord, now: number): boolean {
  if (now - placed.creationTime > fresh || placed.distribution !== order.distribution) return false;
  if (placed.payMethod !== order.payMethod) return false;
  if (kopecks(placed.price?.account) !== kopecks(order.price.account)) return false;
  const bought = (placed.details ?? []).filter(({ isGift }) => isGift !== "Y");
  return goods(bought) === goods(order.orders.flatMap(({ products }) => products));
}

/** Rebuilds the lost answer to a placing from the customer's newest orders; nothing when those are another purchase. */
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
  // An order that is paid on delivery has no deadline for payment.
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

const unseen = { refused: "return", quiet: true } as const;

/**
 * What became of a placing whose answer was lost. Only temporary orders that still exist show that nothing was placed.
 * Nothing when the back end could not be asked, or when the orders are gone and no placed order matches them.
 */
export type Outcome = { placed: FormalOrderReply } | "not placed" | undefined;

async function outcomeOf(
  orders: readonly TempOrder[],
  find: () => Promise<FormalOrderReply | undefined>,
): Promise<Outcome> {
  const left = await newDataRequest(api.tempOrders, { ...unseen, body: orders.map(({ tempId }) => ({ tempId })) });
  if (!left) return undefined;
  if (left.success && left.resp.length > 0) return "not placed";
  const placed = await find();
  return placed && { placed };
}

/** A purchase has succeeded if the customer's newest orders match it. */
export const findPlaced = (orders: readonly TempOrder[]): Promise<Outcome> =>
  outcomeOf(orders, async () => {
    const newest = await newDataRequest<OrderRecord>(api.queryForUserOrders, { ...unseen, path: [1, orders.length] });
    return placedAs(orders, newest?.resp ?? [], Date.now());
  });

/** Placing a balance makes no new orders: the pre-sale orders become "UNPAID" under one payment id. */
export const findPlacedBalance = (orders: readonly TempOrder[]): Promise<Outcome> =>
  outcomeOf(orders, async () => {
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
  });
