/** Putting a product among the favourites and taking it out; the host keeps a copy of them and hears of each change. */
import type { ReplyEnvelope } from "../../records/envelope";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import type { FavouriteChange } from "../../script/contracts/events";
import { whileCovered } from "../../script/page/loadingCover";
import { requireSignIn, signedIn } from "../../script/session";
import { t } from "../../script/texts/fixed/requests";
import { isFavourite, readMark, setMark } from "./marks";
import { findOut, tellHost } from "./unsettled";

/** The screens with hearts, as the host knows them. What was viewed recently goes by the product page's name. */
type HeartPage = "list_of_goods" | "similar" | "collection" | "cart" | "商品详情页";

interface Change extends FavouriteChange {
  page: HeartPage;
  /** The SKU that a new favourite is to name. */
  skuCode?: string;
  /** The removal names a `Content-Type`, though it has no body. */
  typedRemoval?: boolean;
}

type Outcome = Pick<ReplyEnvelope, "success" | "msg" | "msgCode">;

function send({ productCode, on, skuCode, typedRemoval = false }: Change, quiet = false): Promise<Outcome | undefined> {
  const options = { overlay: "none", quiet, refused: "return" } as const;
  return on
    ? newDataRequest(api.addToCollection, { body: { productCode, skuCode }, ...options })
    : newDataRequest(api.delOneFromCollection, { path: productCode, typed: typedRemoval, ...options });
}

/** Where the answer is lost, the back end is asked whether the change has arrived all the same. */
async function outcomeOf(change: Change): Promise<Outcome | undefined> {
  const reply = await send(change, true);
  if (reply) return reply.success ? reply : { ...reply, msg: reply.msg || t.request_error };
  const arrived = signedIn() && (await readMark(change.productCode, { quiet: true })) === change.on;
  return arrived ? { success: true, msg: "", msgCode: "" } : undefined;
}

/** What came of it, be it a refusal; nothing while that is unknown. The way back stays free meanwhile. */
export async function changeFavourite(change: Change): Promise<Outcome | undefined> {
  const { productCode } = change;
  app.events.send("favouriteSent", { ...change, window: app.window });
  const outcome = await whileCovered(() => outcomeOf(change));
  if (outcome?.success) tellHost(change);
  if (outcome || !signedIn()) app.events.send("favouriteSettled", { productCode });
  else {
    app.toast(t.request_error);
    findOut(productCode);
  }
  return outcome;
}

/** A list has changed a favourite: the hearts on the pages beneath it follow. */
export function tellOthers(productCode: string, on: boolean): void {
  app.events.send("favouriteChanged", { productCode, on, window: app.window });
}

/** What differs between the hearts of lists. */
export interface HeartManner extends Pick<Change, "page" | "typedRemoval"> {
  /** What the customer reads of a reply; "" is nothing. */
  says: (change: "add" | "remove", reply: Outcome) => string;
  /** For how long, where not for a second. */
  ms?: number;
  /** Sends the request and lets nothing follow. */
  mute?: () => boolean;
}

/** A visitor's tap only leads to the sign-in: the product may be a favourite of hers already. */
export async function toggleFavourite(productCode: string, manner: HeartManner): Promise<void> {
  if (!requireSignIn()) return;
  const { page, typedRemoval, says, ms = 1000 } = manner;
  const on = !isFavourite(productCode);
  const change = { productCode, on, sku: "", page, typedRemoval };
  if (manner.mute?.()) return void (await whileCovered(() => send(change)));
  const reply = await changeFavourite(change);
  if (!reply) return;
  if (reply.success) {
    setMark(productCode, on);
    tellOthers(productCode, on);
  }
  const text = says(on ? "add" : "remove", reply);
  if (text) app.toast(text, { ms });
}
