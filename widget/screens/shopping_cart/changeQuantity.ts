import type { CartLine } from "../../records/cart";
import { supplyOf } from "./lineStatus";

/** A tap on plus or minus, or a number typed in; an emptied field counts as 0. */
export type QuantityStep = 1 | -1 | { typed: number };

export interface QuantityChange {
  /** Shown from now on. */
  quantity: number;
  /** Whether the back end is told: not of a quantity that nobody can supply. */
  save: boolean;
  /** More than one customer may buy. */
  overLimit?: boolean;
  /** More than there is for delivery. */
  overStock?: boolean;
}

/** What comes of a step while `shown` stands in the field. */
export function changeQuantity(line: CartLine, shown: number, step: QuantityStep): QuantityChange {
  if (step === -1 && shown <= 1) return { quantity: 1, save: false };

  const limit = line.check ? Number(line.limitNum) : 0;
  const wanted = typeof step === "object" ? Math.max(step.typed, 1) : shown + step;
  const allowed = limit > 0 ? Math.min(wanted, limit) : wanted;
  // Plus says so as soon as it has come to the limit, the others only when they would pass it.
  const overLimit = limit > 0 && (wanted > limit || (step === 1 && wanted === limit));
  const told = overLimit ? { overLimit } : {};

  if (line.distribution === "PICKUP") {
    return { quantity: allowed, save: supplyOf(line, allowed) !== "none", ...told };
  }
  if (allowed > (line.stock ?? 0)) return { quantity: 1, save: true, ...told, overStock: true };
  return { quantity: allowed, save: true, ...told };
}
