/** What the back office does with a paid order. */

import { hour } from "../../durations";
import { newId, type Order, type OrderLine, type World } from "../world";
import { unsentPieces } from "./lines";
import { endCode, issueVoucher } from "./vouchers";

/**
 * Moves an order along by named steps. The steps table pairs a test of whether a step is open with
 * the function that takes it; openSteps lists the open names, and takeStep runs one after the same
 * test. An order to be sent goes from WAIT_SHIP, perhaps through PARTIAL_SHIP, to SHIPPED and
 * FINISHED, while a store order goes through WAIT_PICK instead. The functions change the order in
 * place.
 */
const keptInStore = 8 * 24 * hour;

const unsentLines = (order: Order): OrderLine[] => order.lines.filter((line) => unsentPieces(order, line) > 0);

/** Sends one parcel: line → pieces. */
export function ship(world: World, order: Order, pieces: Record<string, number>, now: number): void {
  const carrier = order.carrier?.company ?? "DPD";
  // The trace starts at payment, but no more than 20 hours back. An order paid three days ago
  // shows its entries 20 hours ago, 10 hours ago and now; one paid 2 hours ago shows them 2 hours
  // ago, 1 hour ago and now.
  const since = Math.max(order.paidAt ?? order.placedAt, now - 20 * hour);
  order.parcels = [
    ...(order.parcels ?? []),
    {
      carrier,
      number: `RU${newId(world)}`,
      pieces,
      trace: [
        { code: "X_WAIT_ALLOCATION", seenAt: since },
        { code: "X_OUT_WAREHOUSE", seenAt: Math.round((since + now) / 2) },
        { code: "X_OUT_WAREHOUSE", text: "Передан в службу доставки", seenAt: now },
      ],
    },
  ];
  // This comes after the new parcel is on the order, so that its pieces can count as sent.
  order.status = unsentLines(order).length > 0 ? "PARTIAL_SHIP" : "SHIPPED";
}

function shipAll(world: World, order: Order, now: number): void {
  ship(world, order, Object.fromEntries(unsentLines(order).map((line) => [line.id, unsentPieces(order, line)])), now);
}

/** The first line that is left, or one piece of the only one. */
function shipPart(world: World, order: Order, now: number): void {
  const [first, ...others] = unsentLines(order);
  // The step is open only while more than one piece is left, so something stays behind: another
  // line, or the rest of this one.
  if (first) ship(world, order, { [first.id]: others.length > 0 ? unsentPieces(order, first) : 1 }, now);
}

function finish(order: Order, now: number): void {
  order.status = "FINISHED";
  order.receivedAt = now;
}

function receive(_world: World, order: Order, now: number): void {
  for (const { trace } of order.parcels ?? []) trace.push({ code: "X_PLACED", text: "Вручен получателю", seenAt: now });
  finish(order, now);
}

function makeReady(world: World, order: Order, now: number): void {
  // issueVoucher puts its voucher on the order and returns that same object, so the assignment
  // reaches the order either way. The planned dates give way to 8 days from now.
  Object.assign(order.voucher ?? issueVoucher(world, order, now), {
    ready: true,
    fromAt: now,
    toAt: now + keptInStore,
  });
  order.status = "WAIT_PICK";
}

function collect(_world: World, order: Order, now: number): void {
  endCode(order, "PICKED");
  finish(order, now);
}

const inStore = ({ way }: Order) => way.distribution === "PICKUP";
const beingPacked = (order: Order) => !inStore(order) && ["WAIT_SHIP", "PARTIAL_SHIP"].includes(order.status);
const piecesLeft = (order: Order) => order.lines.reduce((sum, line) => sum + unsentPieces(order, line), 0);

const steps: Record<string, { open: (order: Order) => boolean; take: typeof shipAll }> = {
  ship: { open: beingPacked, take: shipAll },
  "ship part": { open: (order) => beingPacked(order) && piecesLeft(order) > 1, take: shipPart },
  receive: { open: ({ status }) => status === "SHIPPED", take: receive },
  ready: { open: (order) => inStore(order) && order.status === "WAIT_SHIP", take: makeReady },
  collect: { open: ({ status }) => status === "WAIT_PICK", take: collect },
};

/** The steps that are open to an order now. */
export const openSteps = (order: Order): string[] => Object.keys(steps).filter((name) => steps[name]?.open(order));

export function takeStep(world: World, order: Order, name: string, now: number): boolean {
  // A name that is not in the table gives false just like a closed step, and the order stays as it
  // was.
  if (!openSteps(order).includes(name)) return false;
  steps[name]?.take(world, order, now);
  return true;
}
