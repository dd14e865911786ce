import type { CartInsertLine } from "../../records/cart";
import type { ReplyEnvelope } from "../../records/envelope";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { signedIn } from "../../script/session";
import { withoutWayBack } from "../../script/withoutWayBack";
import { getCartCount } from "../menu/menuData";

/**
 * Only a toast tells the customer that her goods are in the cart, and until she has read it she may tap again. So for this
 * many ms after goods have come in, the same ones aren't sent once more. A slow phone needs 500 of them to show the toast.
 */
const pause = 1500;
let newest = { goods: "", since: 0 };

/**
 * Puts goods into the cart, which may lie open beneath. Gives the back end's reply, be it a refusal, and nothing where
 * there is none to act on.
 */
export async function insertCartLines(lines: CartInsertLine[]): Promise<ReplyEnvelope | undefined> {
  const goods = JSON.stringify(lines);
  if (goods === newest.goods && performance.now() < newest.since + pause) return undefined;

  const options = { body: lines, refused: "return" } as const;
  const reply = await withoutWayBack(() => newDataRequest(api.productInsert, options));
  if (reply?.success) newest = { goods, since: performance.now() };
  // Without an answer the goods may be in the cart all the same.
  const lost = !reply && signedIn();
  if (lost) getCartCount();
  if (lost || reply?.success) app.events.send("freshCart");
  return reply;
}
