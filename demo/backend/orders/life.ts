/** What the customer's payment and the clock do to a placed order, and how one ends. The back office: `steps.ts`. */
import type { OrderStatus } from "../../../widget/records/orders";
import type { Due } from "../clock";
import { pieces, placeOf, setPieces } from "../stock";
import type { Order, OrderLine, World } from "../world";
import { unsentPieces } from "./lines";
import { endCode, issueVoucher } from "./vouchers";

export const timeToPay = 60 * 60_000;

/** Coupon, gifts and delivery are settled anew each time that the balance is placed. */
function awaitBalance(world: World, order: Order): void {
  const { deposit, rest } = order.price;
  for (const line of order.lines) if (line.gift) putBack(world, order, line);
  returnCoupon(world, order);
  order.status = "WAIT_REST_PAY";
  order.lines = order.lines.filter(({ gift }) => !gift).map((line) => ({ ...line, paid: line.price * line.quantity }));
  order.price = { total: deposit + rest, discount: 0, additional: 0, freight: 0, deposit, rest, account: rest };
}

/** A deposit leaves the balance to pay; afterwards the order's `account` is the whole sum. */
export function pay(world: World, order: Order, now: number): void {
  if (order.status !== "UNPAID") return;
  const { price, presale } = order;
  if (presale?.due === "deposit") {
    presale.due = "balance";
    awaitBalance(world, order);
    return;
  }
  if (presale) price.account = price.total - price.discount - price.additional + price.freight;
  order.status = "WAIT_SHIP";
  order.paidAt = now;
  if (order.way.distribution === "PICKUP") issueVoucher(world, order, now);
}

function putBack(world: World, order: Order, line: OrderLine): void {
  const place = placeOf(order.way);
  setPieces(world, line.sku, place, pieces(world, line.sku, place) + unsentPieces(order, line));
}

function returnCoupon(world: World, order: Order): void {
  for (const coupon of world.coupons) if (coupon.usedBy === order.id) delete coupon.usedBy;
}

/** The goods go back on their shelf, the coupon to the customer. */
function end(world: World, order: Order, status: OrderStatus): void {
  order.status = status;
  for (const line of order.lines) putBack(world, order, line);
  returnCoupon(world, order);
}

/** An order that is not paid. A pre-sale keeps its deposit: its balance can be placed again. */
export function cancel(world: World, order: Order): void {
  if (order.presale?.due === "balance") awaitBalance(world, order);
  else end(world, order, "CANCELLED");
}

/** Lines that are cancelled before they leave. With the last bought line the order closes, and its gifts with it. */
export function closeLines(world: World, order: Order, lines: OrderLine[]): void {
  const nothingLeft = order.lines.every((line) => line.gift || line.closed || lines.includes(line));
  for (const line of nothingLeft ? order.lines : lines) {
    // The goods of a pre-sale that is over have gone back already.
    if (order.status !== "REST_PAY_CANCELLED") putBack(world, order, line);
    line.closed = true;
  }
  if (nothingLeft) {
    end(world, order, "CLOSED");
    endCode(order, "INVALID");
  } else if (order.status === "PARTIAL_SHIP" && order.lines.every((line) => unsentPieces(order, line) === 0)) {
    order.status = "SHIPPED";
  }
}

function leaveUncollected(world: World, order: Order): void {
  end(world, order, "CLOSED");
  endCode(order, "EXPIRED");
  order.uncollected = true;
}

function deadlineOf(world: World, order: Order): { at?: number; happen: () => void } | undefined {
  switch (order.status) {
    case "UNPAID":
      return { at: order.payByAt, happen: () => cancel(world, order) };
    case "WAIT_PICK":
      return { at: order.voucher?.toAt, happen: () => leaveUncollected(world, order) };
    case "WAIT_REST_PAY": {
      const presale = world.presales.find(({ id }) => id === order.presale?.id);
      return { at: presale?.balanceToAt, happen: () => end(world, order, "REST_PAY_CANCELLED") };
    }
    default:
      return undefined;
  }
}

export const orderDeadlines = (world: World): Due[] =>
  world.orders.flatMap((order) => {
    const deadline = deadlineOf(world, order);
    return deadline?.at ? [{ at: deadline.at, happen: deadline.happen }] : [];
  });
