/** What the home shows of the shop. Like the real app, it asks the same back end as the module. */
import { signal } from "@preact/signals";
import type { ProductCard } from "../../../widget/records/goods";
import { endpointAddress } from "../../../widget/script/backend/address";
import type { Endpoint } from "../../../widget/script/backend/endpoint";
import * as api from "../../../widget/script/backend/endpoints";
import { settings } from "../../../widget/script/settings";
import { session } from "../account/session";
import { inCart } from "../menu";

export const pictureAddress = (path: string): string => settings.SHOP_SERVER_DATA + path.replace(/^\//, "");

async function ask(endpoint: Endpoint, headers: Record<string, string> = {}): Promise<unknown> {
  const reply = await fetch(endpointAddress(endpoint, {}, { language: "ru_RU" }), { headers });
  if (!reply.ok) throw new Error(`The back end answered ${reply.status}`);
  return reply.json();
}

export const recommended = signal<ProductCard[] | "loading" | "failed">("loading");

/** What is shown already stays while it is read again, and when that fails. */
export async function readRecommended(): Promise<void> {
  if (recommended.peek() === "failed") recommended.value = "loading";
  try {
    recommended.value = ((await ask(api.getDataFile)) as { globalRecommends?: ProductCard[] }).globalRecommends ?? [];
  } catch {
    if (recommended.peek() === "loading") recommended.value = "failed";
  }
}

/** The module tells the count only from some of its screens: an order may have emptied the cart since. */
export async function countCart(): Promise<void> {
  const token = session()?.ectoken;
  const count = token && (await ask(api.getCartCount, { Authorization: `bearer${token}` }).catch(() => 0));
  if (token === session()?.ectoken) inCart.value = String(Number(count) || 0);
}
