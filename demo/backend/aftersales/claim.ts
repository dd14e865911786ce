/** What the store keeps of after-sales, and what follows from it for a line. Money is whole kopecks. */
import type {
  CashRefundDetails,
  RefundStatus,
  RefundType,
  ReplaceReturnStatus,
  ReturnWay,
} from "../../../widget/records/aftersales";
import type { OrderLineSign } from "../../../widget/records/orders";
import { shippedPieces } from "../orders/lines";
import type { Order, OrderLine, World } from "../world";

export interface Tracking {
  carrier: string;
  number: string;
}

/** The customer asks for money back. */
export interface Claim {
  id: string;
  type: RefundType;
  order: string;
  /** One, but for the cancellation of a whole order. */
  lines: string[];
  whole?: true;
  status: RefundStatus;
  /** The back office has looked at the refund. */
  reviewed?: true;
  /** Pieces that go back. */
  quantity: number;
  /** For the goods, for their delivery, and for the trouble. */
  amount: number;
  freight: number;
  compensation: number;
  /** The `value` of a reason. */
  reason: string;
  text: string;
  photos: string[];
  payee?: CashRefundDetails;
  /** `store` is the code of one, or "" for the warehouse. */
  back?: { way: ReturnWay; store: string };
  tracking?: Tracking;
  /** Why the shop refuses, or proposes something else. */
  objection?: string;
  /** The customer's next step. */
  dueAt?: number;
  filedAt: number;
}

/** One piece goes back, and an order of its own brings another. */
export interface Exchange {
  id: string;
  order: string;
  line: string;
  replacement: string;
  status: ReplaceReturnStatus;
  tracking?: Tracking;
  reason: string;
  text: string;
  dueAt?: number;
  filedAt: number;
}

const granted = ({ status }: Claim) => status === "SUCCESS" || status === "OFFLINE_SUCCESS";
const denied = ({ status }: Claim) => status === "REFUSED" || status === "FAILED";

/** One that is withdrawn, denied or out of time holds neither pieces nor money. */
export const counts = (claim: Claim): boolean => !denied(claim) && !["CLOSED", "TIME_CLOSED"].includes(claim.status);
export const isOpen = (claim: Claim): boolean => counts(claim) && !granted(claim);
export const beforeShipment = ({ type }: Claim): boolean => type === "REFUND_UNSHIPPED" || type === "REFUND_DEPOSIT";

export const claimsOn = (world: World, line: OrderLine): Claim[] =>
  world.claims.filter(({ lines }) => lines.includes(line.id));

export const exchangesOn = (world: World, line: OrderLine): Exchange[] =>
  world.exchanges.filter((exchange) => exchange.line === line.id);

export const replacementOf = (world: World, exchange: Exchange): Order | undefined =>
  world.orders.find(({ id }) => id === exchange.replacement);

export interface OrderedLine {
  order: Order;
  line: OrderLine;
}

/** Nothing once the customer has deleted the order for good. */
export function lineOf(world: World, id: string | undefined): OrderedLine | undefined {
  for (const order of world.orders) {
    const line = order.lines.find((one) => one.id === id);
    if (line) return { order, line };
  }
  return undefined;
}

export function signOf(world: World, line: OrderLine): OrderLineSign {
  const claims = claimsOn(world, line);
  const refunds = claims.filter(beforeShipment);
  const afterSale = claims.length > refunds.length || exchangesOn(world, line).length > 0;
  if (refunds.some(counts)) return afterSale ? "REFUNDAF" : "REFUND";
  if (afterSale) return "AFTERSALE";
  return refunds.some(denied) ? "NOTDELIVERREFUSED" : "DEFAULT";
}

/** What a store has handed out has come in no parcel. */
export const deliveredPieces = ({ order, line }: OrderedLine): number =>
  order.way.distribution === "PICKUP" && order.status === "FINISHED" && !line.closed
    ? line.quantity
    : shippedPieces(order, line);

export const unitPrice = ({ paid, quantity }: OrderLine): number => Math.floor(paid / quantity);

/** The last piece takes what rounding leaves over. */
export const lastPrice = (line: OrderLine): number => line.paid - unitPrice(line) * (line.quantity - 1);

export const mostCompensation = ({ paid }: OrderLine): number => Math.round(paid / 10);
