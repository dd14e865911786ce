import type { FormalOrderRefusal } from "../../../records/checkout";
import { mapErrorCode } from "../../../script/texts/errorCode";

/**
 * What follows once the customer has read why an order was not placed:
 * `reread` shows it as it is now, `leave` goes back to a fresh cart or product, `close` goes back, `help` opens the
 * customer service, `stay` changes nothing. `bar` says nothing and turns the button grey for good.
 */
export type AfterRefusal = "reread" | "leave" | "close" | "help" | "stay" | "bar";

/** Keyed by the number that `mapErrorCode` gives the refusal's code. */
export type Reactions = Record<number, AfterRefusal>;

/** The reactions that all pages share. */
export const usualReactions: Reactions = {
  27: "leave",
  35: "stay",
  36: "reread",
  40: "reread",
  41: "reread",
  45: "stay",
  46: "leave",
  47: "leave",
  53: "bar",
  56: "leave",
};

export const courierReactions: Reactions = { ...usualReactions, 53: "help", 54: "reread", 58: "close", 61: "reread" };
export const checkoutReactions: Reactions = { ...usualReactions, 54: "reread" };

export interface RefusalTexts {
  goods: string;
  store: string;
  site_not_support_pickup: string;
}

interface Refusal {
  text: string;
  /** Absent when a toast is enough. */
  after?: AfterRefusal;
}

export function readRefusal(refusal: FormalOrderRefusal, reactions: Reactions, t: RefusalTexts): Refusal {
  const { msgCode, msg, fullName, storeName } = refusal;
  const { no, text } = mapErrorCode(msgCode);
  const after = reactions[no];
  if (!after) return { text: msg || text };
  if (no === 35) return { text: `${t.goods}：${fullName ?? ""} ${t.site_not_support_pickup}`, after };
  if (no === 45) return { text: `${t.store}：${storeName ?? ""} ${t.site_not_support_pickup}`, after };
  return { text, after };
}
