/** What a customer does to the quantity of a line: it shows at once, then the back end hears of it. */

import { batch } from "@preact/signals";
import { app } from "../../../script/app";
import * as api from "../../../script/endpoints";
import { newDataRequest } from "../../../script/requests";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { getCartCount } from "../../../shop/menu/menuData";
import { inTurn, reprice } from "../cartRequests";
import type { CartItem } from "../cartState";
import { reportQuantity } from "../reports";
import { changeQuantity, type QuantityStep } from "./changeQuantity";

export function changeLine(item: CartItem, step: QuantityStep): void {
  const { quantity, save, overLimit, overStock } = changeQuantity(item.line, item.quantity.peek(), step);
  if (overLimit) app.alert(t.maximum_purchases_have_been_made, t.confirm_sigleBtn, t.tips);
  if (overStock) app.toast(t.good_purchased_has_exceeded_stock, { ms: 2500 });
  show(item, quantity);
  if (save && quantity !== item.wanted) send(item, quantity);
}

/** A line that can't be had at its new quantity loses its tick. */
function show({ quantity, status, ticked }: CartItem, next: number): void {
  const wasTicked = ticked?.peek();
  if (quantity.peek() === next) return;
  batch(() => {
    quantity.value = next;
    if (ticked && status.value.level !== "normal") ticked.value = false;
    if (wasTicked) reprice();
  });
}

/** Of several changes in a row only the last one is sent; a refused one gives way to what the back end holds. */
function send(item: CartItem, quantity: number): void {
  const { cartId, productId, productCode, distribution, distributionId } = item.line;
  const body = { cartId, productId, productCode, distribution, distributionId, quantity };
  item.wanted = quantity;
  reportQuantity();
  inTurn(async () => {
    if (item.wanted !== quantity) return;
    if (await newDataRequest(api.updateAGood, { body, overlay: "own" })) {
      item.saved = quantity;
      getCartCount();
    } else if (item.wanted === quantity) {
      item.wanted = item.saved;
      show(item, item.saved);
    }
  });
}
