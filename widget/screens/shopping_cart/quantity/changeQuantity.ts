import type { CartLine } from "../../../records/cart";
import { supplyOf } from "../lines/lineStatus";

/** A tap on plus or minus, or a number typed in; an emptied field counts as 0. */
export type QuantityStep = 1 | -1 | { typed: number };

export interface QuantityChange {
  /** Shown from now on. */
  quantity: number;
  /** Whether the back end is told: not of a quantity that nobody can supply. */
  save: boolean;
  /** More than one customer may buy. */
  overLimit: boolean;
  /** More than there is for delivery. */
  overStock: boolean;
  /** The host's analytics count it: on a store's line only what minus takes back to the store's own stock. */
  reported: boolean;
}

/** What comes of a step while `shown` stands in the field. */
export function changeQuantity(line: CartLine, shown: number, step: QuantityStep): QuantityChange {
  const limit = (line.check && line.limitNum) || Infinity;
  const wanted = Math.max(typeof step === "object" ? step.typed : shown + step, 1);
  const allowed = Math.min(wanted, limit);
  // Plus says so as soon as it has come to the limit, the others only when they would pass it.
  const overLimit = wanted > limit || (step === 1 && wanted === limit);

  const supply = supplyOf(line, allowed);
  const courier = line.distribution !== "PICKUP";
  const overStock = courier && supply === "none";
  return {
    quantity: overStock ? 1 : allowed,
    save: courier || supply !== "none",
    overLimit,
    overStock,
    reported: courier || (step === -1 && supply === "store"),
  };
}
