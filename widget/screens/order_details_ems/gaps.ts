import type { GiftOffer } from "../../records/goods";

/** What keeps an order from being placed, named by the section in which the customer can mend it. */
export type Gap =
  { at: "tick" | "address" | "point" | "recipient" | "payment" | "carrier" } | { at: "gift"; offer: GiftOffer };

interface Settled {
  /** An address is ticked in the list but not confirmed, or edited but not stored with the order. */
  tickOpen: boolean;
  /** What the chosen way of delivery lacks: a home address, a pick-up point, or the recipient at that point. */
  lacks: "address" | "point" | "recipient" | undefined;
  missingGift: GiftOffer | undefined;
  /** The chosen way to pay is allowed for this order. */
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
