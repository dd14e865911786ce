import type { CartInsertLine } from "../../records/cart";
import { app } from "../../script/app";
import * as api from "../../script/endpoints";
import { newDataRequest } from "../../script/requests";

/** Puts goods into the cart; true when they are in it. A refusal is told in the back end's words. */
export async function insertCartLines(lines: CartInsertLine[]): Promise<boolean> {
  const reply = await newDataRequest(api.productInsert, { body: lines, refused: "return" });
  if (!reply) return false;
  if (!reply.success) {
    app.toast(reply.msg, { ms: 2500 });
    return false;
  }
  app.events.send("freshCart");
  return true;
}
