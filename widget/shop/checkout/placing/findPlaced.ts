/** Finds out what became of a placing whose answer was lost. */
import type { FormalOrderReply, TempOrder } from "../../../records/checkout";
import type { ReplyEnvelope } from "../../../records/envelope";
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

function isSamePurchase(order: TempOrder, placed: OrderRecord): boolean {
  if (placed.distribution !== order.distribution) return false;
  // What is collected in a store is always paid online, though its temporary order may say nothing of it.
  if (order.distribution !== "PICKUP" && placed.payMethod !== order.payMethod) return false;
  // A placed pre-sale may name its whole price, where the temporary order named the deposit.
  if (!placed.presaleActivityInfo && kopecks(placed.price?.account) !== kopecks(order.price.account)) return false;
  const bought = (placed.details ?? []).filter(({ isGift }) => isGift !== "Y");
  return goods(bought) === goods(order.orders.flatMap(({ products }) => products));
}

/** For each order the one of the batch that it has become; nothing unless all are there. */
function allOf(orders: readonly TempOrder[], batch: readonly OrderRecord[]): OrderRecord[] | undefined {
  const found: OrderRecord[] = [];
  for (const order of orders) {
    const same = batch.find((placed) => !found.includes(placed) && isSamePurchase(order, placed));
    if (!same) return undefined;
    found.push(same);
  }
  return found;
}

export interface Tried {
  /** Since the first try that got no answer. */
  msAgo: number;
  /** What the last try gave as its time, by the phone's clock: a back end may take it over as the order's. */
  creationTime: number;
  /** The batch whose payment was begun last before the first try: an earlier purchase, even if of the same goods. */
  paidBefore?: string | undefined;
}

/** How far the times of the back end's parts may lie apart. */
const leeway = 60_000;

/**
 * Rebuilds the lost answer to a placing from the customer's orders; nothing when none of them was made by it. One that
 * is older than the first try is an earlier purchase of the same goods. `now` is the back end's time, if it is known.
 */
export function placedAs(
  orders: readonly TempOrder[],
  listed: readonly OrderRecord[],
  { msAgo, creationTime, paidBefore }: Tried,
  now = 0,
): FormalOrderReply | undefined {
  const recent = listed
    .filter(({ parentId }) => String(parentId) !== paidBefore)
    .filter((order) => order.creationTime >= now - msAgo - leeway || order.creationTime === creationTime)
    .sort((one, other) => other.creationTime - one.creationTime);
  for (const { parentId } of recent) {
    const batch = recent.filter((order) => order.parentId === parentId);
    const found = allOf(orders, batch);
    // An order that is paid on delivery has no deadline for payment.
    const timed = found?.find(({ payDeadline }) => payDeadline) ?? found?.[0];
    if (!found || !timed) continue;
    return readPlaced({
      orderId: found.map(({ orderId }) => orderId),
      parentId,
      payIntervalMills: timed.payIntervalMills,
      payDeadline: timed.payDeadline,
      sourceOfAmount: timed.details.at(-1)?.status === "WAIT_DEPOSIT_PAY" ? "DEPOSIT" : "FULL_PAY",
    });
  }
  return undefined;
}

/** The back end's time, for the phone's clock may be a day off. An unpaid order tells it too, by the time it has left. */
function backEndTime({ sentAt, resp }: Pick<ReplyEnvelope<OrderRecord>, "sentAt" | "resp">): number | undefined {
  if (sentAt) return sentAt;
  const unpaid = resp.find(({ status, payIntervalMills }) => status === "UNPAID" && payIntervalMills > 0);
  return unpaid && unpaid.payDeadline - unpaid.payIntervalMills;
}

const unseen = { refused: "return", quiet: true } as const;

/** Nothing when the back end could not be asked, or when neither the placed orders nor the temporary ones are there. */
export type Outcome = { placed: FormalOrderReply } | "not placed" | undefined;

/** For when no placed order was found. The back end may keep a temporary order after it was placed, so ask this last. */
async function notPlaced(orders: readonly TempOrder[]): Promise<Outcome> {
  const left = await newDataRequest(api.tempOrders, { ...unseen, body: orders.map(({ tempId }) => ({ tempId })) });
  return left?.success && left.resp.length > 0 ? "not placed" : undefined;
}

const pageSize = 10;

/** Looks for the purchase among the customer's orders. */
export async function findPlaced(orders: readonly TempOrder[], tried: Tried): Promise<Outcome> {
  const path = [1, Math.max(pageSize, orders.length)];
  const listed = await newDataRequest<OrderRecord>(api.queryForUserOrders, { ...unseen, path, body: {} });
  if (!listed?.success) return undefined;
  const now = backEndTime(listed);
  const placed = placedAs(orders, listed.resp, tried, now);
  if (!placed) return notPlaced(orders);
  if (now) return { placed };
  // It may as well be an earlier purchase. The phone's clock can tell that it is not, but may be wrong itself.
  const { creationTime = 0 } = listed.resp.find(({ orderId }) => String(orderId) === placed.orderId[0]) ?? {};
  return Math.abs(Date.now() - creationTime) <= tried.msAgo + leeway ? { placed } : undefined;
}

/** The records of placed orders; nothing unless all of them come. */
export async function readPlacedOrders(orderIds: readonly string[]): Promise<OrderRecord[] | undefined> {
  const replies = await Promise.all(
    orderIds.map((path) => newDataRequest<OrderRecord | null>(api.queryOneOrderDetails, { ...unseen, path })),
  );
  const held = replies.flatMap((reply) => (reply?.success && reply.resp[0]) || []);
  return held.length === orderIds.length ? held : undefined;
}

/** Placing a balance makes no new orders: the pre-sale orders become "UNPAID" under one payment id. */
export async function findPlacedBalance(orders: readonly TempOrder[]): Promise<Outcome> {
  const orderId = orders.flatMap((order) => order.orders.map(({ orderNum }) => orderNum));
  const held = await readPlacedOrders(orderId);
  const first = held?.[0];
  if (!held || !first) return undefined;
  const payable = held.every(({ status, parentId }) => status === "UNPAID" && parentId === first.parentId);
  if (!payable) return notPlaced(orders);
  const { parentId, payIntervalMills, payDeadline } = first;
  const placed = readPlaced({ orderId, parentId, payIntervalMills, payDeadline, sourceOfAmount: "REST_PAY" });
  return placed && { placed };
}
