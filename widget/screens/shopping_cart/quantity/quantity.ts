/** What a customer does to the quantity of a line: it shows at once, then the back end hears of it. */

import { batch } from "@preact/signals";
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { newDataRequest } from "../../../script/backend/requests";
import { firstLoad } from "../../../script/session";
import { t as requests } from "../../../script/texts/fixed/requests";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { cartCount, getCartCount } from "../../../shop/menu/menuData";
import { load, reprice, saveSilently } from "../cartRequests";
import { type CartItem, cart, tickedBefore } from "../cartState";
import { reportQuantity } from "../reports";
import { changeQuantity, type QuantityStep } from "./changeQuantity";

export function changeLine(item: CartItem, step: QuantityStep): void {
  const { quantity, save, overLimit, overStock, reported } = changeQuantity(item.line, item.quantity.peek(), step);
  if (overLimit) app.alert(t.maximum_purchases_have_been_made, t.confirm_sigleBtn, t.tips);
  if (overStock) app.toast(t.good_purchased_has_exceeded_stock, { ms: 2500 });
  show(item, quantity);
  if (!save) return;
  if (reported) reportQuantity();
  send(item, quantity, { reset: overStock, recount: step === 1 && item.line.distribution !== "PICKUP" });
}

/** A line that can't be had at its new quantity loses its tick, until it can be had again. */
function show(item: CartItem, next: number): void {
  const { quantity, status, ticked } = item;
  if (quantity.peek() === next) return;
  const wasTicked = ticked?.peek();
  if (wasTicked) tickedBefore.add(item);
  batch(() => {
    quantity.value = next;
    const open = status.value.level === "normal";
    if (ticked) ticked.value = open && tickedBefore.has(item);
    if (wasTicked || ticked?.peek()) reprice();
    else if (ticked && open) untickGroup(item);
  });
}

/** A group that was ticked while the line could not be is no longer whole once it can. */
function untickGroup(item: CartItem): void {
  const group = cart.peek().groups.find(({ lines }) => lines.includes(item));
  if (group) group.ticked.value = false;
}

interface Sending {
  /** The stock has set the line back to one piece. */
  reset: boolean;
  /** The back end is asked for the cart's count, which the host then hears too. */
  recount: boolean;
}

/**
 * Changes go one after the other, and once more after a sign-in that came between. When the last of them is refused, it
 * gives way to what the back end holds; without an answer, the cart is read again.
 */
async function send(item: CartItem, quantity: number, { reset, recount }: Sending): Promise<void> {
  const { cartId, productId, productCode, distribution, distributionId } = item.line;
  // The back end knows the quantity as the text of its field, and a reset as the number.
  const body = { cartId, productId, productCode, distribution, distributionId, quantity: reset ? 1 : String(quantity) };
  let answered = false;
  let refusedBefore = false;

  async function save() {
    // The refusal of another request can bring it here once more.
    if (answered) return undefined;
    // While this one waited for a new token, a newer quantity has gone ahead of it.
    if (refusedBefore && quantity !== item.quantity.peek()) {
      answered = true;
      item.unsaved--;
      if (item.unsaved === 0) show(item, item.saved);
      return undefined;
    }
    const reply = await newDataRequest(api.updateAGood, { body, overlay: "none", refused: "return" });
    refusedBefore = !reply;
    if (!reply) return undefined;
    answered = true;
    item.unsaved--;
    if (reply.success) {
      if (recount) getCartCount();
      else countInTitle(quantity - item.saved);
      item.saved = quantity;
    } else {
      app.toast(reply.msg || requests.request_error);
      if (item.unsaved === 0) show(item, item.saved);
    }
    return reply;
  }

  item.unsaved++;
  await firstLoad(() => saveSilently(save));
  if (!answered) load();
}

function countInTitle(more: number): void {
  if (cartCount.peek()) cartCount.value = String(Number(cartCount.peek()) + more);
}
