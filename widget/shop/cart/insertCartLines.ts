import type { CartInsertLine } from "../../records/cart";
import type { ReplyEnvelope } from "../../records/envelope";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { signedIn } from "../../script/session";
import { withoutWayBack } from "../../script/withoutWayBack";
import { getCartCount } from "../menu/menuData";

/** Puts goods into the cart, which may lie open beneath. Gives the back end's reply, be it a refusal. */
export async function insertCartLines(lines: CartInsertLine[]): Promise<ReplyEnvelope | undefined> {
  const options = { body: lines, refused: "return" } as const;
  const reply = await withoutWayBack(() => newDataRequest(api.productInsert, options));
  // Without an answer the goods may be in the cart all the same.
  const lost = !reply && signedIn();
  if (lost) getCartCount();
  if (lost || reply?.success) app.events.send("freshCart");
  return reply;
}
