/** How lines leave the cart: deleted, or moved to the favourites. Both read the cart again. */

import type { CartLine } from "../../../records/cart";
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { newDataRequest } from "../../../script/backend/requests";
import { t as own } from "../../../script/texts/fixed/cart";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { inTurn, load } from "../cartRequests";
import { tickedLines } from "../cartState";
import { reportMoved, reportRemoved } from "../reports";

const told = { ms: 2500 };

async function sure(): Promise<boolean> {
  return (await app.confirm(t.is_delete_product, [t.confirm_confirm, t.confirm_cancel], t.tips)) === 0;
}

export async function deleteLine(line: CartLine): Promise<void> {
  if (
    !(await sure()) ||
    !(await inTurn(() => newDataRequest(api.deleteAGood, { path: line.cartId, resp: "optional" })))
  )
    return;
  reportRemoved([line]);
  app.toast(own.deleted, told);
  await load("none");
}

export async function deleteTicked(): Promise<void> {
  const ticked = tickedLines();
  if (ticked.length === 0) return app.toast(t.selGoodFirst, told);
  const body = { select: ticked.map(({ cartId }) => cartId) };
  if (!(await sure()) || !(await inTurn(() => newDataRequest(api.deleteGoods, { body, resp: "optional" })))) return;
  reportRemoved(ticked);
  await load("none");
}

/** A product that is ticked in several sizes becomes one favourite. */
export async function moveTicked(): Promise<void> {
  const ticked = tickedLines();
  if (ticked.length === 0) return app.toast(t.select_product_to_collection, told);
  const products = new Map<string, { productCode: string; skuCode: string }>();
  for (const { productCode, productId } of ticked) {
    if (!products.has(productCode)) products.set(productCode, { productCode, skuCode: productId });
  }
  const favos = [...products.values()];
  const body = { favos, select: ticked.map(({ cartId }) => cartId) };
  if (!(await inTurn(() => newDataRequest(api.multInsert, { body, resp: "optional" })))) return;
  reportMoved(ticked, favos);
  app.toast(t.collect_success, told);
  await load("none");
}
