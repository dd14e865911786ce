/** What can happen to a placed order, whoever moves it: the customer's payment, the clock or the back office. */
import type { OrderStatus } from "../../../widget/records/orders";
import { pieces, placeOf, setPieces } from "../stock";
import type { Order, World } from "../world";

export const timeToPay = 60 * 60_000;

export function pay(order: Order, now: number): void {
  if (order.status !== "UNPAID") return;
  order.status = "WAIT_SHIP";
  order.paidAt = now;
}

/** The goods go back on their shelf, the coupon to the customer. */
export function cancel(world: World, order: Order): void {
  order.status = "CANCELLED";
  const place = placeOf(order.way);
  for (const { sku, quantity } of order.lines) setPieces(world, sku, place, pieces(world, sku, place) + quantity);
  for (const coupon of world.coupons) if (coupon.usedBy === order.id) delete coupon.usedBy;
}

interface Step {
  from: OrderStatus;
  to: OrderStatus;
  /** Of store orders, or of all others. */
  inStore: boolean;
}

const steps: Record<string, Step> = {
  ship: { from: "WAIT_SHIP", to: "SHIPPED", inStore: false },
  receive: { from: "SHIPPED", to: "FINISHED", inStore: false },
  ready: { from: "WAIT_SHIP", to: "WAIT_PICK", inStore: true },
  collect: { from: "WAIT_PICK", to: "FINISHED", inStore: true },
};

/** The steps of the back office that are open to an order now. */
export const openSteps = (order: Order): string[] =>
  Object.entries(steps)
    .filter(([, { from, inStore }]) => from === order.status && inStore === (order.way.distribution === "PICKUP"))
    .map(([name]) => name);

export function takeStep(order: Order, name: string, now: number): boolean {
  const step = steps[name];
  if (!step || !openSteps(order).includes(name)) return false;
  order.status = step.to;
  if (step.to === "FINISHED") order.receivedAt = now;
  return true;
}
