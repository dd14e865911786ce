import type { FavouriteEntry, SkuStockEntry } from "../../../widget/records/goods";
import { answer, forCustomer, type Handlers, refuse } from "../call";
import { isValid } from "../onSale";
import { anywhere } from "../stock";
import { type Customer, productOf, roubles, skuOf, skusOf, type World } from "../world";
import { colourChips, presaleName } from "./card";
import { productSummary, skuRow } from "./records";

const most = 101;

const agreed = (msg: string): Response => Response.json({ success: true, resp: [], msg, msgCode: "", total: 0 });

function entries(world: World, customer: Customer, now: number): FavouriteEntry[] {
  return customer.favourites.flatMap(({ product: code, sku: id }) => {
    const product = productOf(world, code);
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

export const favouriteHandlers: Handlers = {
  queryCollectionList: forCustomer(({ world, now, customer, body }) => {
    const all = entries(world, customer, now);
    const size = body.number("pageSize");
    if (!(size > 0)) return answer(all);
    const from = (Math.max(1, body.number("page") || 1) - 1) * size;
    return answer(all.slice(from, from + size), all.length);
  }),

  isFavorite: ({ customer, args: [code] }) => {
    const success = customer?.favourites.some(({ product }) => product === code) ?? false;
    return Response.json({ success, resp: [], msg: "", msgCode: "", total: 0 });
  },

  /** A product is kept once; keeping it again with another SKU replaces the first. */
  addToCollection: forCustomer(({ world, now, customer, body }) => {
    const code = body.text("productCode");
    if (!productOf(world, code)) return refuse("", "Товар не найден.");
    const others = customer.favourites.filter(({ product }) => product !== code);
    if (others.length >= most) return refuse("UR_FAVORITE_01", "В избранном нет места: удалите что-нибудь из списка.");
    const sku = skuOf(world, body.text("skuCode"))?.id;
    customer.favourites = [{ product: code, ...(sku && { sku }), addedAt: now }, ...others];
    return agreed("Товар добавлен в избранное.");
  }),

  delOneFromCollection: forCustomer(({ customer, args: [code] }) => {
    customer.favourites = customer.favourites.filter(({ product }) => product !== code);
    return agreed("Товар удалён из избранного.");
  }),

  queryStockSkuInfo: forCustomer(({ world, body }) =>
    answer(body.items().flatMap((code) => skusInStock(world, code.asText()))),
  ),
};
