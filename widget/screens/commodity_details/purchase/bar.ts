import type { Sale } from "../opening";
import type { Phase } from "../presale/terms";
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
  /** A pre-sale: until its terms are known, for visitors, before it begins, and the way to its choice. */
  | "termsAwaited"
  | "signIn"
  | "warmUp"
  | "deposit"
  /** Buy now beside add to cart. */
  | "pay"
  | "confirmBuy"
  | "confirmAdd";

export interface Situation {
  sale: Sale;
  soldOut: boolean;
  purpose: Purpose | undefined;
  /** Of a pre-sale, and whether its customer has yet to sign in. */
  phase: Phase | undefined;
  anonymous: boolean;
  termsAwaited: boolean;
}

/** Which of the bars the customer sees at the bottom edge. */
export function barOf({ sale, soldOut, purpose, phase, anonymous, termsAwaited }: Situation): Bar {
  if (sale === "ended" || sale === "invalid") return "delisted";
  if (termsAwaited) return "termsAwaited";
  if (phase && anonymous) return "signIn";
  if (phase === "warmUp") return "warmUp";
  if (phase === "deposit") return purpose === 3 ? "pay" : "deposit";
  if (purpose === 1) return "confirmBuy";
  if (purpose === 2) return "confirmAdd";
  if (purpose === 3) return sale === "announced" ? "timedInLayer" : "pay";
  if (purpose === 4) return "timedAdd";
  if (sale === "announced") return "timed";
  return soldOut ? "soldOut" : "normal";
}
