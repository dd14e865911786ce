/** One piece of a favourite goes into the cart, for delivery: at once, or when its colour and size are chosen. */
import { signal } from "@preact/signals";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { t as fixed } from "../../script/texts/fixed/favourites";
import { t } from "../../script/texts/ru_RU/collection";
import { insertCartLines } from "../../shop/cart/insertCartLines";
import { getCartCount } from "../../shop/menu/menuData";
import type { Card } from "../../shop/products/card";
import { skuChoice } from "../../shop/sku/skuChoice";
import { readSkus } from "./skus";

function choosingFor(card: Card, sent: unknown) {
  const offered = readSkus(sent);
  return { card, ...offered, choice: skuChoice(offered.skus) };
}

type Choosing = ReturnType<typeof choosingFor>;

/** What the open chooser shows. */
export const choosing = signal<Choosing>();

export function closeChooser(): void {
  choosing.value = undefined;
}

export async function openChooser(card: Card): Promise<void> {
  const body = [card.productCode];
  const reply = await newDataRequest(api.queryStockSkuInfo, { body, refused: "return" });
  if (!reply) return;
  const next = choosingFor(card, reply.resp);
  if (next.skus.length > 0) choosing.value = next;
  else app.toast(t.can_not_buy);
}

/** A reply of either kind closes the chooser; without one the customer can try again. */
export async function addShopCar(productCode: string, productId: string): Promise<void> {
  const line = { productCode, productId, quantity: 1, distribution: "EXPRESS", distributionId: "" } as const;
  const reply = await insertCartLines([line]);
  if (!reply) return;
  closeChooser();
  app.toast(reply.success ? fixed.added_to_cart : reply.msg || t.can_not_buy, { ms: 2500, place: "bottom" });
  if (reply.success) getCartCount();
}
