/*
 * Answers the shop's calls about goods: the product page, stock, purchase limits, bundles,
 * promotions, pre-sale terms and related products. The favourites and listing tables are spread in
 * first, so a key repeated further down would replace theirs. The handlers written out here look
 * products or SKUs up in `world` by code and build their records from it without changing it. A
 * product that is unknown or gone is refused on its own page, while the lists beside it leave out
 * what they cannot find.
 */
import type { BundleInfo, ProductDetail, PurchaseLimit } from "../../../widget/records/goods";
import { answer, forCustomer, type Handlers, refuse } from "../call";
import { isListed, isOnSale } from "../onSale";
import { type Product, productOf, skuOf, skusOf, type World } from "../world";
import { productCard } from "./card";
import { favouriteHandlers } from "./favourites";
import { listingHandlers } from "./listingHandlers";
import { presaleTerms } from "./presale";
import { productSummary, skuRow } from "./records";
import { stylingBook } from "./styling";
import { stock, stockInStore, stockLevels } from "./supply";

/**
 * The product itself counts towards this, so at most 19 others stand beside it.
 */
const similarAtMost = 20;

const detailOf = (world: World, product: Product, now: number): ProductDetail => ({
  summary: productSummary(world, product, now),
  rows: skusOf(world, product.code).map((sku) => skuRow(sku, product)),
  sizeList: product.sizes,
  stockLevel: [stockLevels],
});

/** Of the same kind first, then of the same department; only what can be bought. */
function similarTo(world: World, product: Product): Product[] {
  const others = world.products.filter(
    (other) => other !== product && other.department === product.department && isListed(world, other),
  );
  const sameKind = others.filter(({ kind }) => kind === product.kind);
  // A Set keeps the first place of a repeated value, so the same kind, which is also among
  // `others`, stays ahead: A with [B] and [C, B] gives A, B, C.
  return [...new Set([product, ...sameKind, ...others])].slice(0, similarAtMost);
}

export const goodsHandlers: Handlers = {
  ...favouriteHandlers,
  ...listingHandlers,

  goodsInfo: ({ world, now, args: [code = ""] }) => {
    const product = productOf(world, code);
    if (!product) return refuse("", "Товар не найден.");
    const detail = detailOf(world, product, now);
    const gone = "Товар больше не доступен для заказа";
    // `product.invalid` is itself the code of the refusal. Both refusals still carry the detail,
    // so the page has something to show.
    if (product.invalid) return refuse(product.invalid, gone, [detail]);
    if (!isOnSale(product)) return refuse("PD_PRODUCT_02", gone, [detail]);
    return answer([detail]);
  },

  Stock: stock,
  queryPickupStockDetail: stockInStore,

  limitProduct: ({ world, body }) => {
    // An unknown SKU and one without a limit both count as 0, which turns `check` off; a limit of
    // 2 gives `check: true, limitNum: 2`.
    const limit = skuOf(world, body.text("productId"))?.limit ?? 0;
    const record: PurchaseLimit = { check: limit > 0, limitNum: limit };
    return answer([record]);
  },

  supportCod: ({ world, body }) =>
    answer(body.items().map((code) => ({ isCod: productOf(world, code.asText())?.cash ?? false }))),

  bundledquery: ({ world, args: [code = ""] }) => {
    const bundle = world.bundles.find(({ products }) => products.includes(code));
    if (!bundle) return answer([]);
    const record: BundleInfo = {
      bundledId: bundle.id,
      bundledName: bundle.name,
      bundledNumber: bundle.number,
      line: bundle.products.map((spuCode) => ({ spuCode })),
    };
    return answer([record]);
  },

  promotionList: ({ world, now, query }) => {
    const code = query.get("productCode") ?? "";
    // The end is exclusive: at `toAt` itself a promotion is over. One that names no products
    // applies to every product.
    const running = world.promotions.filter(({ fromAt, toAt }) => fromAt <= now && now < toAt);
    return answer(
      running.filter(({ products }) => products.length === 0 || products.includes(code)).map(({ name }) => name),
    );
  },

  stylingBook,

  yushou: forCustomer(presaleTerms),
  yushoui: presaleTerms,

  similarProduct: ({ world, now, body }) => {
    const product = productOf(world, body.text("productCode"));
    return answer(product ? similarTo(world, product).map((one) => productCard(world, one, now)) : []);
  },

  recentlyViewed: ({ world, now, body }) =>
    answer(
      body.items().flatMap((code) => {
        // Unknown codes drop out, and the rest keep the order in which they were sent.
        const product = productOf(world, code.asText());
        return product ? [productCard(world, product, now)] : [];
      }),
    ),
};
