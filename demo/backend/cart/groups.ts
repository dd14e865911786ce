/** What the ticked lines of a cart cost together, and whether their bundles are whole. */
import type { BundleCheckResult, PromotionResult } from "../../../widget/records/cart";
import { skuRow } from "../goods/records";
import { goodsPrice } from "../price";
import { activities, giftOffers } from "../promotions";
import type { Sent } from "../sent";
import { readWay, sameWay, wayRecord } from "../way";
import { productOf, roubles, skuOf, type Way, type World } from "../world";

/** In the quantities that the screen shows, which may not be saved yet. */
export const readGoods = (group: Sent) =>
  group.list("goods").map((goods) => ({ sku: goods.text("productId"), quantity: goods.number("quantity") }));

/**
 * Each group is priced on its own, by the quantities in the request and not those saved in the
 * cart; activities and gifts follow from the promotions that goodsPrice found.
 */
export function promotionResult(world: World, group: Sent, now: number): PromotionResult {
  const way = readWay(group);
  const lines = readGoods(group);
  const { promotions, total, discount, additional } = goodsPrice(world, { way, lines }, now);
  // A SKU without a record or a product is left out of the list instead of failing the whole
  // answer.
  const products = lines.flatMap((line) => {
    const sku = skuOf(world, line.sku);
    const product = sku && productOf(world, sku.product);
    return product ? [{ productDetailInfo: skuRow(sku, product) }] : [];
  });
  return {
    ...wayRecord(way),
    activities: activities(world, promotions),
    products,
    gifts: giftOffers(world, promotions),
    activityPrice: { transfer: roubles(total - discount - additional) },
  };
}

/**
 * A running count of the pieces of one bundle that travel the same way.
 */
interface Chosen {
  id: string;
  number: number;
  way: Way;
  quantity: number;
}

/** One result for each bundle and way of delivery. */
export function bundleResults(world: World, items: Sent[]): BundleCheckResult[] {
  const chosen: Chosen[] = [];
  for (const item of items) {
    const way = readWay(item);
    const quantity = item.number("quantity");
    const bundle = world.bundles.find(({ products }) => products.includes(item.text("productCode")));
    // Goods that belong to no bundle have nothing to complete and give no result.
    if (!bundle) continue;
    // Different products of one bundle add up here, but courier and pickup pieces don't complete
    // each other.
    const same = chosen.find(({ id, way: other }) => id === bundle.id && sameWay(other, way));
    if (same) same.quantity += quantity;
    else chosen.push({ id: bundle.id, number: bundle.number, way, quantity });
  }
  return chosen.map(({ id, number, way, quantity }) => {
    // If a bundle takes 2 pieces, 3 leave 1 over and lack 1 more, while 2 or 4 leave nothing and
    // give null.
    const over = quantity % number;
    return { ...wayRecord(way), bundledId: id, alsoNeedBuy: over === 0 ? null : number - over };
  });
}
