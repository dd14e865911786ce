import type { GiftOffer } from "../../records/goods";

/** What an order still lacks, by the section that asks for it. */
export type Gap =
  { at: "tick" | "address" | "point" | "recipient" | "payment" | "carrier" } | { at: "gift"; offer: GiftOffer };

interface Settled {
  /** An address is ticked in the list, but not confirmed. */
  tickOpen: boolean;
  /** Of the chosen way: the home, or the point and who receives the order there. */
  lacks: "address" | "point" | "recipient" | undefined;
  missingGift: GiftOffer | undefined;
  /** A way to pay that this order may have. */
  hasPayment: boolean;
  hasCarrier: boolean;
}

/** The first thing that keeps an order from being placed. */
export function firstGap({ tickOpen, lacks, missingGift, hasPayment, hasCarrier }: Settled): Gap | undefined {
  if (tickOpen) return { at: "tick" };
  if (lacks) return { at: lacks };
  if (missingGift) return { at: "gift", offer: missingGift };
  if (!hasPayment) return { at: "payment" };
  if (!hasCarrier) return { at: "carrier" };
  return undefined;
}
