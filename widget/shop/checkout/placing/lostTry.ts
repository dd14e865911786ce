/**
 * A try to place orders that got no answer. It may have come through all the same, or may still do so: that is looked up
 * before they are sent again.
 */
import type { Placing, TempOrderLine } from "../../../records/checkout";
import { app } from "../../../script/app";
import { belongingsSorted } from "../../../script/customer/pageOwner";
import { stopwatch } from "../../../script/formats";
import { longestRequest } from "../../../script/oneRequest";
import { blankOrder, blankPart } from "../tempOrders/readOrders";
import type { Outcome } from "./findPlaced";

export interface Try {
  what: Placing;
  /** The time since it was sent. */
  sentAgo: () => number;
  /** The time since the first of these tries that got no answer. */
  elapsed: () => number;
  /** See `Tried`. Unknown for what a page sent before it was thrown away: by now it may be the payment of these orders. */
  paidBefore?: string | undefined;
  /** It has to be known what became of it before the orders are sent again. */
  unanswered: boolean;
  /** Its time ran out, here or at a gateway, or its page was thrown away: the back end may still be at work on it. */
  ranOut: boolean;
}

/** The last one of this page. */
let lost: Try | undefined;

/**
 * What this window sent before the system threw its page away, if it did. The new page knows no answer to it, so it
 * counts as lost.
 */
const sentBefore = belongingsSorted().then(() => app.shared.get("placings")?.[app.window]);

const goodsOf = (line: TempOrderLine): TempOrderLine => {
  const { productId, productCode, quantity, summaryInfo, productDetailInfo } = line;
  const { productPromotionPrice, productTotaldiscount } = line;
  const goods = { productId, productCode, quantity, summaryInfo, productDetailInfo };
  return { ...goods, productPromotionPrice, productTotaldiscount };
};

/**
 * What is stored of a try: enough to know its orders again and to tell the host of the purchase, and nothing of who gets
 * them. The back end may send more with an order than we know of, so only what is named here is kept.
 */
const traceOf = ({ orders, body: { creationTime, totalAccount, flashCart } }: Placing): Placing => ({
  orders: orders.map(({ tempId, userId, distribution, payMethod, couponId, price, orders: parts }) => {
    const named = { tempId, userId, distribution, payMethod, couponId, price };
    const goods = parts.map(({ orderNum, products }) => ({ ...blankPart, orderNum, products: products.map(goodsOf) }));
    return { ...blankOrder, ...named, orders: goods };
  }),
  body: { orderInfos: [], creationTime, totalAccount, flashCart },
});

const idsOf = ({ orders }: Placing) => orders.map(({ tempId }) => tempId).join();

/** The earlier try of these orders whose outcome has to be known before they are sent. */
export async function lostTry(what: Placing): Promise<Try | undefined> {
  const sent = await sentBefore;
  if (!lost && sent && idsOf(sent) === idsOf(what)) {
    // The phone's clock may have been set back since.
    const sentAgo = () => Math.abs(Date.now() - sent.body.creationTime);
    lost = { what: sent, sentAgo, elapsed: sentAgo, unanswered: true, ranOut: true };
  }
  return lost;
}

/** How long the back end may need for the orders, in ms. */
const longestPlacing = 5000;

/** When the line breaks at once, she may tap again before the back end has placed them: a look-up would not find them. */
export const untilListed = ({ sentAgo }: Try): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, longestPlacing - sentAgo()));

/** Call it before the orders are sent. */
export function beginTry(what: Placing): Try {
  app.shared.set("placings", { ...app.shared.get("placings"), [app.window]: traceOf(what) });
  const sentAgo = stopwatch();
  const first = lost ?? { elapsed: sentAgo, paidBefore: app.shared.get("orderId") };
  return { ...first, what, sentAgo, unanswered: false, ranOut: false };
}

/** A request that fails only after this time, in ms, was most likely given up by a gateway that waits less than we do. */
const gatewayPatience = 10_000;

/** Call it when no answer came. */
export function loseTry(sent: Try): Try {
  lost = { ...sent, unanswered: true, ranOut: sent.sentAgo() >= gatewayPatience };
  return lost;
}

/** What a look-up tells of a try: that no order is listed means little while the back end may still be at work on it. */
export function outcomeOf({ ranOut, sentAgo }: Try, found: Outcome): Outcome {
  const atWork = ranOut && sentAgo() < longestRequest + 60_000;
  return found === "not placed" && atWork ? undefined : found;
}
