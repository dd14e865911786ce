/** What the back office and the clock do with a claim. What the customer does: `applications.ts` and `handlers.ts`. */
import type { RefundStatus, ReturnWay } from "../../../widget/records/aftersales";
import { day } from "../../durations";
import type { Due } from "../clock";
import { closeLines } from "../orders/life";
import { pieces, setPieces, warehouse } from "../stock";
import { type Order, roubles, type World } from "../world";
import { beforeShipment, type Claim, deliveredPieces, lineOf, type OrderedLine } from "./claim";

const timeToSend = 14 * day;
const timeToAnswer = 3 * day;

/** A deadline belongs to the status that set it. */
export function move(claim: Claim, status: RefundStatus, dueAt?: number): void {
  claim.status = status;
  if (dueAt) claim.dueAt = dueAt;
  else delete claim.dueAt;
}

export function restock(world: World, sku: string, count: number): void {
  setPieces(world, sku, warehouse, pieces(world, sku, warehouse) + count);
}

interface Case extends OrderedLine {
  world: World;
  claim: Claim;
  now: number;
}

const awaited: Record<ReturnWay, RefundStatus> = {
  EXPR_WAREHOUSE: "WAIT_SEND_WH",
  EXPR_STORE: "WAIT_SEND_STORE",
  SELF_STORE: "WAIT_RETURN_STORE",
};

/** An order that is paid at the door is cancelled as a whole, though the claim names its first line only. */
const cancelledLines = (claim: Claim, { lines, payMethod }: Order) =>
  lines.filter(({ id }) => payMethod === "cash" || claim.lines.includes(id));

function approve({ claim, now }: Case): void {
  move(claim, awaited[claim.back?.way ?? "EXPR_WAREHOUSE"], now + timeToSend);
}

function receive({ world, claim, line }: Case): void {
  restock(world, line.sku, claim.quantity);
  move(claim, "REFUND_UNAPPROVED");
}

function review({ claim }: Case): void {
  claim.reviewed = true;
}

function pay({ claim, order }: Case): void {
  claim.reviewed = true;
  move(claim, order.payMethod === "cash" ? "OFFLINE_SUCCESS" : "SUCCESS");
}

function grant(at: Case): void {
  const { world, claim, order } = at;
  // The goods of an order that nobody collected are back on their shelf.
  if (order.status !== "CLOSED") closeLines(world, order, cancelledLines(claim, order));
  pay(at);
}

function refuse({ claim }: Case): void {
  claim.objection = beforeShipment(claim)
    ? "Заказ уже передан на сборку."
    : "Причина, указанная в заявке, не подтвердилась.";
  move(claim, claim.whole ? "FAILED" : "REFUSED");
}

/** Half of what was asked for the goods. */
function propose({ claim, now }: Case): void {
  claim.amount = Math.round(claim.amount / 2);
  claim.objection = `Мы готовы вернуть часть суммы: ${roubles(claim.amount + claim.freight).toFixed(2)} руб.`;
  move(claim, "BUYER_UNCONFIRMED", now + timeToAnswer);
}

const awaitsMoney = ({ claim }: Case) => claim.status === "REFUND_UNAPPROVED" && !beforeShipment(claim);

const canCancel = ({ claim, order }: Case) =>
  claim.status === "REFUND_UNAPPROVED" &&
  beforeShipment(claim) &&
  cancelledLines(claim, order).every((line) => deliveredPieces({ order, line }) === 0);

const steps: Record<string, { open: (at: Case) => boolean; take: (at: Case) => void }> = {
  approve: { open: ({ claim }) => claim.status === "RETURN_UNAPPROVED", take: approve },
  receive: { open: ({ claim }) => ["WAIT_CONFIRM", "WAIT_RETURN_STORE"].includes(claim.status), take: receive },
  grant: { open: canCancel, take: grant },
  review: { open: (at) => awaitsMoney(at) && !at.claim.reviewed, take: review },
  pay: { open: awaitsMoney, take: pay },
  propose: { open: awaitsMoney, take: propose },
  fail: { open: awaitsMoney, take: ({ claim }) => move(claim, "FAILED") },
  refuse: { open: ({ claim }) => ["RETURN_UNAPPROVED", "REFUND_UNAPPROVED"].includes(claim.status), take: refuse },
};

/** The steps that are open to a claim now, by name. */
export function claimSteps(world: World, claim: Claim, now: number): Map<string, () => void> {
  const ordered = lineOf(world, claim.lines[0]);
  if (!ordered) return new Map();
  const at = { ...ordered, world, claim, now };
  const open = Object.entries(steps).filter(([, step]) => step.open(at));
  return new Map(open.map(([name, { take }]) => [name, () => take(at)]));
}

export const claimDeadlines = (world: World): Due[] =>
  world.claims.flatMap((claim) => (claim.dueAt ? [{ at: claim.dueAt, happen: () => move(claim, "TIME_CLOSED") }] : []));
