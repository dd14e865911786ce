/** Putting a product among the favourites and taking it out; the host keeps a copy of them and hears of each change. */
import type { ReplyEnvelope } from "../../records/envelope";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { requireSignIn } from "../../script/session";
import { isFavourite, setMark } from "./marks";

type Change = "add" | "remove";

/** The screens with hearts, as the host knows them. What was viewed recently goes by the product page's name. */
type HeartPage = "list_of_goods" | "similar" | "collection" | "cart" | "商品详情页";

const underWay = new Set<string>();

/** The back end's reply, be it a refusal; nothing when none came, or while this product waits for an earlier one. */
export async function changeFavourite(
  change: Change,
  productCode: string,
  { skuCode, typedRemoval = false }: { skuCode?: string; typedRemoval?: boolean } = {},
): Promise<ReplyEnvelope | undefined> {
  if (underWay.has(productCode)) return undefined;
  underWay.add(productCode);
  const options = { refused: "return", resp: "optional" } as const;
  const reply = await (change === "add"
    ? newDataRequest(api.addToCollection, { body: { productCode, skuCode }, ...options })
    : newDataRequest(api.delOneFromCollection, { path: productCode, typed: typedRemoval, ...options }));
  underWay.delete(productCode);
  return reply;
}

export function tellHost(change: Change, page: HeartPage, spu: string, sku = ""): void {
  app.host("insertCollection", { action: change === "add" ? "添加" : "取消", spu, sku, page });
}

/** A list has changed a favourite: the hearts on the pages beneath it follow, like the host's copy. */
export function tellOthers(change: Change, page: HeartPage, productCode: string): void {
  tellHost(change, page, productCode);
  app.events.send("favouriteChanged", { productCode, on: change === "add", window: app.window });
}

/** What differs between the hearts of lists. */
export interface HeartManner {
  page: HeartPage;
  /** What follows the sign-in that a tap has asked for; the tap itself is forgotten. */
  afterSignIn?: "reload";
  /** What the customer reads of a reply; "" is nothing. */
  says?: (change: Change, reply: ReplyEnvelope) => string;
  /** For how long, where not for a second. */
  ms?: number;
  /** Its removals name a `Content-Type`, though they have no body. */
  typedRemoval?: true;
  /** Sends the request and lets nothing follow. */
  mute?: () => boolean;
}

export async function toggleFavourite(productCode: string, manner: HeartManner): Promise<void> {
  if (!requireSignIn(manner.afterSignIn)) return;
  const change = isFavourite(productCode) ? "remove" : "add";
  const reply = await changeFavourite(change, productCode, { typedRemoval: manner.typedRemoval });
  if (!reply || manner.mute?.()) return;
  if (reply.success) {
    setMark(productCode, change === "add");
    tellOthers(change, manner.page, productCode);
  }
  const text = manner.says?.(change, reply);
  if (text) app.toast(text, { ms: manner.ms ?? 1000 });
}
