import type { CartInsertLine } from "../../records/cart";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { t } from "../../script/texts/fixed/requests";

/** Puts goods into the cart; true when they are in it. A refusal is told in the back end's words. */
export async function insertCartLines(lines: CartInsertLine[]): Promise<boolean> {
  const reply = await newDataRequest(api.productInsert, { body: lines, refused: "return", resp: "optional" });
  if (!reply) return false;
  if (!reply.success) {
    app.toast(reply.msg || t.request_error, { ms: 2500 });
    return false;
  }
  app.events.send("freshCart");
  return true;
}
