/** The counts on the tab bar of this page. */
import { computed, signal } from "@preact/signals";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { signedIn } from "../../script/session";
import { cartBadge, messagesBadge } from "./badges";

/** How many pieces lie in the cart, as the back end writes it; "" until it is known. */
export const cartCount = signal("");
export const cartSign = computed(() => cartBadge(cartCount.value));
/** Nothing until it is known. */
export const messagesSign = signal<string>();

/** Shows a new count of the cart, also to the host and to whoever keeps a cart outside the module. */
function updateCartNum(count: string): void {
  cartCount.value = count;
  app.host("cartNumChan", { num: count });
  if (app.window !== "root") app.events.send("freshRootCart");
}

export async function getCartCount(): Promise<void> {
  const headers = { noMustToken: "true" };
  const count = (await newDataRequest(api.getCartCount, { reply: "text", overlay: "none", headers }))?.trim();
  if (count && /^\d+$/.test(count)) updateCartNum(count);
}

/** Only the cart says why the messages were refused. */
export async function siteMsgListMenu(refused: "toast" | "return" = "return"): Promise<void> {
  const reply = await newDataRequest(api.siteMsgList, { overlay: "none", refused });
  if (reply?.success) messagesSign.value = messagesBadge(filled([{ unReadCount: "" }], reply.resp));
}

/** Loads both counts, for a customer who is signed in. */
export async function menuData(): Promise<void> {
  if (signedIn()) await Promise.all([siteMsgListMenu(), getCartCount()]);
}
