/** How lines leave the cart: deleted, or moved to the favourites. Both read the cart again. */

import type { CartLine } from "../../../records/cart";
import { app } from "../../../script/app";
import type { Endpoint } from "../../../script/backend/endpoint";
import * as api from "../../../script/backend/endpoints";
import { newDataRequest } from "../../../script/backend/requests";
import { tellChange } from "../../../script/page/changes";
import { t as own } from "../../../script/texts/fixed/cart";
import { t as requests } from "../../../script/texts/fixed/requests";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { tellOthers } from "../../../shop/favourites/changeFavourite";
import { changeCart, load } from "../cartRequests";
import { tickedLines } from "../cartState";
import { reportMoved, reportRemoved } from "../reports";

const told = { ms: 2500 };

async function sure(): Promise<boolean> {
  // The answer is compared with 0, the place of `t.confirm_confirm` in the list of buttons; any
  // other answer counts as a no.
  return (await app.confirm(t.is_delete_product, [t.confirm_confirm, t.confirm_cancel], t.tips)) === 0;
}

/**
 * True just when the reply says success, and the callers report and reload on that alone. A
 * refusal is shown to the customer and gives false; a call that brings no reply gives false
 * without a toast from here.
 */
async function takeOut(operation: Endpoint<"gateway">, what: { path: string } | { body: object }): Promise<boolean> {
  const reply = await changeCart(() => newDataRequest(operation, { ...what, refused: "return" }));
  if (reply?.success === false) app.toast(reply.msg || requests.request_error, told);
  return reply?.success === true;
}

export async function deleteLine(line: CartLine): Promise<void> {
  // The question comes first and `||` stops there: without a yes no request is sent, and without a
  // success nothing is reported or loaded.
  if (!(await sure()) || !(await takeOut(api.deleteAGood, { path: line.cartId }))) return;
  reportRemoved([line]);
  app.toast(own.deleted, told);
  await load("none");
}

export async function deleteTicked(): Promise<void> {
  // Read once, before the question, so that the request and the report name the same lines however
  // long the dialog stays open.
  const ticked = tickedLines();
  if (ticked.length === 0) return app.toast(t.selGoodFirst, told);
  const body = { select: ticked.map(({ cartId }) => cartId) };
  if (!(await sure()) || !(await takeOut(api.deleteGoods, { body }))) return;
  reportRemoved(ticked);
  await load("none");
}

/** A product that is ticked in several sizes becomes one favourite. */
export async function moveTicked(): Promise<void> {
  const ticked = tickedLines();
  if (ticked.length === 0) return app.toast(t.select_product_to_collection, told);
  const products = new Map<string, { productCode: string; skuCode: string }>();
  for (const { productCode, productId } of ticked) {
    // The first size wins: product P ticked as 11 and 12 gives one favourite with the skuCode 11.
    if (!products.has(productCode)) products.set(productCode, { productCode, skuCode: productId });
  }
  const favos = [...products.values()];
  // Without an answer the lines may have moved all the same.
  tellChange("favourites");
  // `select` still names every ticked line, so both sizes of P are sent here though `favos` holds
  // P once.
  const body = { favos, select: ticked.map(({ cartId }) => cartId) };
  if (!(await takeOut(api.multInsert, { body }))) return;
  reportMoved(ticked, favos);
  for (const { productCode } of favos) tellOthers(productCode, true);
  app.toast(t.collect_success, told);
  await load("none");
}
