import type { Sale } from "../opening";
import type { Purpose } from "./layer";

export type Bar =
  /** An ordinary visit. */
  | "normal"
  | "soldOut"
  | "delisted"
  /** Announced goods: first the way to the choice, then one of two ways into the cart. */
  | "timed"
  | "timedInLayer"
  | "timedAdd"
  /** Buy now beside add to cart. */
  | "pay"
  | "confirmBuy"
  | "confirmAdd";

export interface Situation {
  sale: Sale;
  soldOut: boolean;
  purpose: Purpose | undefined;
}

/** Which of the bars the customer sees at the bottom edge. */
export function barOf({ sale, soldOut, purpose }: Situation): Bar {
  if (sale === "ended" || sale === "invalid") return "delisted";
  if (purpose === 1) return "confirmBuy";
  if (purpose === 2) return "confirmAdd";
  if (purpose === 3) return sale === "announced" ? "timedInLayer" : "pay";
  if (purpose === 4) return "timedAdd";
  if (sale === "announced") return "timed";
  return soldOut ? "soldOut" : "normal";
}
