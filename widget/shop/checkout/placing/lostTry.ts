/**
 * A try to place orders that got no answer. It may have come through all the same, or may still do so: that is looked up
 * before they are sent again.
 */
import type { Placing } from "../../../records/checkout";
import { app } from "../../../script/app";
import { belongingsSorted } from "../../../script/customer/pageOwner";
import { stopwatch } from "../../../script/formats";

export interface Try {
  what: Placing;
  /** The time since the first of these tries that got no answer. */
  elapsed: () => number;
  /** It has to be known what became of it before the orders are sent again. */
  unanswered: boolean;
}

/** The last one of this page. */
let lost: Try | undefined;

/**
 * What this window sent before the system threw its page away, if it did. The new page knows no answer to it, so it
 * counts as lost.
 */
const sentBefore = belongingsSorted().then(() => app.shared.get("placings")?.[app.window]);

/** What is stored of a try: enough to know its orders again, and nothing of who gets them. */
const traceOf = ({ orders, body }: Placing): Placing => ({
  orders: orders.map((order) => ({
    ...order,
    orders: order.orders.map((part) => ({ ...part, address: {}, userName: "", userPhone: "" })),
  })),
  body: { ...body, orderInfos: [] },
});

const idsOf = ({ orders }: Placing) => orders.map(({ tempId }) => tempId).join();

/** The earlier try of these orders whose outcome has to be known before they are sent. */
export async function lostTry(what: Placing): Promise<Try | undefined> {
  const sent = await sentBefore;
  if (!lost && sent && idsOf(sent) === idsOf(what)) {
    lost = { what: sent, elapsed: () => Date.now() - sent.body.creationTime, unanswered: true };
  }
  return lost;
}

/** Call it before the orders are sent. */
export function beginTry(what: Placing): Try {
  app.shared.set("placings", { ...app.shared.get("placings"), [app.window]: traceOf(what) });
  return { what, elapsed: lost?.elapsed ?? stopwatch(), unanswered: false };
}

/** Call it when no answer came. */
export function loseTry(sent: Try): Try {
  lost = { ...sent, unanswered: true };
  return lost;
}
