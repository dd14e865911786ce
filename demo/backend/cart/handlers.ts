/*
 * Answers the cart requests: reading and counting lines, adding, changing and removing them,
 * moving them to the favourites, and pricing or checking goods before an order. The handlers that
 * change the cart take the customer's own lines from cartOf, make their checks first and write
 * last, so a refused request leaves the cart as it was. The pricing and bundle checks work on the
 * goods in the request and store nothing. Except for the count, the endpoints need a signed-in
 * customer.
 */
import { answer, forCustomer, type Handlers, refuse } from "../call";
import { keep } from "../goods/favourites";
import type { Sent } from "../sent";
import { readWay, sameWay } from "../way";
import type { CartLine, Way } from "../world";
import { bundleResults, promotionResult, readGoods } from "./groups";
import { exceededLimit } from "./limits";
import { cartOf, put, readNewLine, refuseLimit, refuseLines, remove } from "./lines";
import { cartRecords } from "./record";

/** Where the request says nothing, nothing changes. */
function changedWay({ way }: CartLine, body: Sent): Way {
  // Without a way in the request only the transfer flag can change, and it is set on a copy, so
  // the line stays untouched until the checks are passed.
  if (!body.has("distribution"))
    return body.has("noStockPickup") ? { ...way, transfer: body.flag("noStockPickup") } : way;
  const wanted = readWay(body);
  const sameStore = wanted.distribution === way.distribution && wanted.store === way.store;
  // The same store sent again without the flag keeps the old way; taking the new one would lose
  // the transfer flag that the line had.
  return sameStore && !body.has("noStockPickup") ? way : wanted;
}

/**
 * Searches only the lines it is given, so ids that aren't among the customer's own are passed over
 * silently.
 */
const selected = (body: Sent, lines: CartLine[]): CartLine[] => {
  const ids = body.list("select").map((id) => id.asText());
  return lines.filter(({ id }) => ids.includes(id));
};

export const cartHandlers: Handlers = {
  cart: forCustomer(({ world, now, customer }) => answer(cartRecords(world, cartOf(world, customer), now))),

  getCartCount: ({ world, customer }) => {
    // Not wrapped in forCustomer: a signed-out visitor gets an empty text instead of a 401, while
    // an empty cart gives 0.
    const pieces = customer && cartOf(world, customer).reduce((sum, { quantity }) => sum + quantity, 0);
    return new Response(pieces === undefined ? "" : String(pieces));
  },

  productInsert: forCustomer(({ world, now, customer, body }) => {
    const lines = body.items().map(readNewLine);
    // The lines are checked together before the first is put in, so one bad line keeps out all of
    // them.
    const refusal = refuseLines(world, customer, lines, now);
    if (refusal) return refusal;
    for (const line of lines) put(world, customer, line);
    return answer([]);
  }),

  updateAGood: forCustomer(({ world, customer, body }) => {
    const line = cartOf(world, customer).find(({ id }) => id === body.text("cartId"));
    if (!line) return refuse("", "Этого товара больше нет в корзине.");
    const way = changedWay(line, body);
    const moved = !sameWay(way, line.way);
    if (!moved && !body.has("quantity")) {
      return refuse("CT_NOT_CHANGE_DISTRIBUTION", "Способ получения не изменился.");
    }
    const quantity = body.has("quantity") ? body.number("quantity") : line.quantity;
    // Also stops NaN. Zero is refused and doesn't remove the line.
    if (!(quantity > 0)) return refuse("", "Введите количество.");
    // Leaves out the line itself, so its old quantity isn't handed to the limit check beside the
    // new one.
    const others = cartOf(world, customer).filter((other) => other !== line);
    const refusal = refuseLimit(world, line.sku, quantity, others);
    if (refusal) return refusal;

    // Another line with the same SKU and the new way would be a duplicate. The edited line takes
    // over its pieces, 2 + 1 making 3, and keeps its own id; the twin goes.
    const twin = others.find((other) => other.sku === line.sku && sameWay(other.way, way));
    Object.assign(line, { way, quantity: quantity + (twin?.quantity ?? 0) });
    if (twin) remove(world, [twin]);
    return answer([]);
  }),

  deleteAGood: forCustomer(({ world, customer, args: [cartId] }) => {
    // An unknown id, or one from another customer's cart, matches nothing and ends in the refusal.
    const gone = cartOf(world, customer).filter(({ id }) => id === cartId);
    remove(world, gone);
    return gone.length > 0 ? answer([]) : refuse("", "Этого товара уже нет в корзине.");
  }),

  deleteGoods: forCustomer(({ world, customer, body }) => {
    remove(world, selected(body, cartOf(world, customer)));
    return answer([]);
  }),

  /** To the favourites, and out of the cart. */
  multInsert: forCustomer(({ world, now, customer, body }) => {
    // Saved as favourites first: if that is refused, the lines are still in the cart.
    const refused = keep(world, customer, body.list("favos"), now);
    if (refused) return refused;
    remove(world, selected(body, cartOf(world, customer)));
    return answer([]);
  }),

  cartBefore: forCustomer(({ world, now, body }) => {
    const groups = body.items();
    // The limit counts all groups together, so 2 pairs of socks by courier and 2 for pickup exceed
    // a limit of 3.
    const limit = exceededLimit(world, groups.flatMap(readGoods));
    if (limit !== undefined) return refuse("MATCH_PURCHASE_RULE", `Не более ${limit} шт. в одни руки.`);
    return answer(groups.map((group) => promotionResult(world, group, now)));
  }),

  submitBundle: forCustomer(({ world, body }) => {
    const results = bundleResults(world, body.items());
    // With no bundles in the request there are no results, and that counts as success.
    if (results.every(({ alsoNeedBuy }) => alsoNeedBuy === null)) return answer(results);
    return refuse("BUNDLED_ERROR_MSG_QTY_NOT_MATCH", "В наборе не хватает товаров.", results);
  }),
};
