/** What is claimed of a line and what is left: sums over its records, so withdrawing one frees its share. */
import type { Order, World } from "../world";
import {
  beforeShipment,
  type Claim,
  claimsOn,
  counts,
  deliveredPieces,
  exchangesOn,
  isOpen,
  type OrderedLine,
  replacementOf,
  unitPrice,
} from "./claim";

const sum = (claims: Claim[], part: "amount" | "quantity") => claims.reduce((all, claim) => all + claim[part], 0);

/** An order's delivery fee is refunded once. */
export const freightLeft = (world: World, order: Order, apart?: Claim): boolean =>
  !world.claims.some((claim) => claim.order === order.id && claim !== apart && counts(claim) && claim.freight > 0);

/** `apart` is left out: what it could ask for is wanted. */
export function balanceOf(world: World, ordered: OrderedLine, apart?: Claim) {
  const { order, line } = ordered;
  const own = claimsOn(world, line).filter((claim) => claim !== apart && counts(claim));
  const returns = own.filter(({ type }) => type === "REFUND_RETURN");
  const exchanges = exchangesOn(world, line).filter(({ status }) => status !== "CANCELLED" && status !== "CLOSED");
  const running = exchanges.filter((exchange) => replacementOf(world, exchange)?.status !== "FINISHED");

  const pieces = sum(returns, "quantity") + exchanges.length;
  const returned = sum(returns, "amount");
  const refunded = Math.min(line.paid, sum(own, "amount") - returned);
  const exchanged = exchanges.length * unitPrice(line);
  return {
    open: own.filter(isOpen).length + running.length,
    pieces,
    returned,
    refunded,
    exchanged,
    piecesLeft: deliveredPieces(ordered) - pieces,
    moneyLeft: line.paid - returned - refunded - exchanged,
    freightLeft: freightLeft(world, order, apart),
  };
}

/** The bought lines for which no refund before shipment is asked. */
export const remainingLines = (world: World, { lines }: Order) =>
  lines.filter((line) => !line.gift && !claimsOn(world, line).filter(beforeShipment).some(counts));
