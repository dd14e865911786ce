/** How far each line of an order has come. */
import type { OrderStatus } from "../../../widget/records/orders";
import type { Order, OrderLine } from "../world";

/**
 * A fixed thirty days, whatever the calendar month.
 */
const month = 30 * 24 * 60 * 60_000;

export const shippedPieces = ({ parcels = [] }: Order, line: OrderLine): number =>
  parcels.reduce((sum, { pieces }) => sum + (pieces[line.id] ?? 0), 0);

/**
 * A closed line counts as 0, so closeLines has to put its pieces back before marking it closed.
 * With 3 ordered and 1 shipped, 2 remain.
 */
export const unsentPieces = (order: Order, line: OrderLine): number =>
  line.closed ? 0 : line.quantity - shippedPieces(order, line);

/**
 * The line's own closing outranks the order's status. In a partly shipped order, one piece sent is
 * enough for SHIPPED.
 */
export function lineStatus(order: Order, line: OrderLine): OrderStatus {
  if (line.closed) return "CLOSED";
  if (order.status === "PARTIAL_SHIP") return shippedPieces(order, line) > 0 ? "SHIPPED" : "WAIT_SHIP";
  if (order.status !== "UNPAID" || !order.presale) return order.status;
  return order.presale.due === "deposit" ? "WAIT_DEPOSIT_PAY" : "WAIT_REST_PAY";
}

/** Bought goods can be sent back from shipment until a month after receipt. */
export function canSendBack(order: Order, line: OrderLine, now: number): boolean {
  // The line's status is used, so a shipped line qualifies while others still wait.
  const status = lineStatus(order, line);
  return !line.gift && (status === "SHIPPED" || (status === "FINISHED" && now < (order.receivedAt ?? 0) + month));
}

export const awaitsReview = (line: OrderLine): boolean => !line.gift && !line.closed && !line.reviewedAt;
