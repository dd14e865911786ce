/*
 * Keeps the favourites of a signed-in customer and answers requests about them. The customer holds
 * little more than codes, and product, SKU, status and chips are looked up anew whenever the list
 * is read. Adding goes through `keep`, which replaces the whole array with the newest first. The
 * stock query goes by the codes it is sent, not by the customer's list.
 */
import type { FavouriteEntry, SkuStockEntry } from "../../../widget/records/goods";
import { answer, forCustomer, type Handlers, refuse } from "../call";
import { isValid } from "../onSale";
import type { Sent } from "../sent";
import { anywhere } from "../stock";
import { type Customer, productOf, roubles, skuOf, skusOf, type World } from "../world";
import { colourChips, presaleName } from "./card";
import { productSummary, skuRow } from "./records";

const most = 101;

const agreed = (msg: string): Response => Response.json({ success: true, resp: [], msg, msgCode: "", total: 0 });

function entries(world: World, customer: Customer, now: number): FavouriteEntry[] {
  return customer.favourites.flatMap(({ product: code, sku: id }) => {
    const product = productOf(world, code);
    // A favourite whose product is unknown is passed over, so the total leaves it out, though it
    // still takes up room in `keep`.
    if (!product) return [];
    const sku = id ? skuOf(world, id) : undefined;
    return {
      summaryInfo: productSummary(world, product, now),
      ...(sku && { productDetailInfo: skuRow(sku, product) }),
      status: isValid(product) ? "CHECK_SUCCESS" : "PRODUCT_IS_INACTIVE",
      chipPic: colourChips(world, product).map(({ chipPic }) => chipPic),
      preSaleName: presaleName(world, product, now),
    } satisfies FavouriteEntry;
  });
}

function skusInStock(world: World, code: string): SkuStockEntry[] {
  const product = productOf(world, code);
  const skus = product ? skusOf(world, code).filter(({ id }) => anywhere(world, id) > 0) : [];
  return skus.map((sku) => ({
    productId: sku.id,
    colorNo: sku.colour.no,
    styleText: sku.colour.name,
    size: sku.size,
    price: roubles(sku.price),
    name: product?.name ?? "",
  }));
}

/** Keeps each product once, the last SKU with it. Gives back a refusal when there is no room for all. */
export function keep(world: World, customer: Customer, chosen: Sent[], now: number): Response | undefined {
  // An unknown or empty SKU code leaves the `sku` field out, and the product is kept without one.
  const added = chosen.map((one) => {
    const sku = skuOf(world, one.text("skuCode"))?.id;
    return { product: one.text("productCode"), ...(sku && { sku }), addedAt: now };
  });
  // A product chosen again gives up its old place first. With 101 kept, adding one of them makes 1
  // + 100 = 101 and passes, while a new one makes 102 and is refused before anything changes.
  const others = customer.favourites.filter(({ product }) => !added.some((one) => one.product === product));
  if (added.length + others.length > most) {
    return refuse("UR_FAVORITE_01", "В избранном нет места: удалите что-нибудь из списка.");
  }
  customer.favourites = [...added, ...others];
  return undefined;
}

export const favouriteHandlers: Handlers = {
  queryCollectionList: forCustomer(({ world, now, customer, body }) => {
    const all = entries(world, customer, now);
    const size = body.number("pageSize");
    // Written this way round, the test also catches NaN. Without a usable page size the whole list
    // is sent.
    if (!(size > 0)) return answer(all);
    // Pages count from 1: page 3 of size 10 starts at (3 - 1) * 10 = 20. A page that is zero,
    // negative or NaN counts as the first.
    const from = (Math.max(1, body.number("page") || 1) - 1) * size;
    return answer(all.slice(from, from + size), all.length);
  }),

  // Not wrapped in `forCustomer`, so a visitor without a session gets a plain false instead of a
  // refusal.
  isFavorite: ({ customer, args: [code] }) => {
    const success = customer?.favourites.some(({ product }) => product === code) ?? false;
    return Response.json({ success, resp: [], msg: "", msgCode: "", total: 0 });
  },

  addToCollection: forCustomer(({ world, now, customer, body }) => {
    // `keep` doesn't check that a product exists, so this has to happen before the call.
    if (!productOf(world, body.text("productCode"))) return refuse("", "Товар не найден.");
    return keep(world, customer, [body], now) ?? agreed("Товар добавлен в избранное.");
  }),

  delOneFromCollection: forCustomer(({ customer, args: [code] }) => {
    customer.favourites = customer.favourites.filter(({ product }) => product !== code);
    return agreed("Товар удалён из избранного.");
  }),

  queryStockSkuInfo: forCustomer(({ world, body }) =>
    answer(body.items().flatMap((code) => skusInStock(world, code.asText()))),
  ),
};
