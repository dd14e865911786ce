/** How much of a product there is, as product pages and store choosers ask. */
import type { PickupStock, SpuStock } from "../../../widget/records/goods";
import { answer, type Handler, refuse } from "../call";
import { givesPickup } from "../onSale";
import { anywhere, pieces, warehouse } from "../stock";
import { flag, productOf, skusOf, storeOf, type World } from "../world";

/** From this many pieces on a product is scarce, and from that many on there is plenty of it. */
export const stockLevels = { lowStock_moreThan: 3, highStock_moreThan: 10 };

/**
 * Starting from 0 makes the sum of no counts 0 rather than an error.
 */
const sum = (counts: Record<string, number>) => Object.values(counts).reduce((total, count) => total + count, 0);

/**
 * Keys the counts by SKU id. What is counted is left to the callback, so totals, warehouse and
 * single stores share this one loop.
 */
function bySku(world: World, product: string, count: (sku: string) => number): Record<string, number> {
  return Object.fromEntries(skusOf(world, product).map(({ id }) => [id, count(id)]));
}

function everywhere(world: World, product: string): SpuStock {
  // Two counts are kept apart: `totalStock` and `hasStock` go by all places, `stock` by the
  // warehouse alone. With 2 pieces in the warehouse and 3 in a store, `stock` is 2 and
  // `totalStock` is 5.
  const skuStocks = bySku(world, product, (sku) => anywhere(world, sku));
  const expressSkuStocks = bySku(world, product, (sku) => pieces(world, sku, warehouse));
  const totalStock = sum(skuStocks);
  return { hasStock: flag(totalStock > 0), stock: sum(expressSkuStocks), totalStock, skuStocks, expressSkuStocks };
}

const inStore = (world: World, product: string, store: string): Record<string, number> =>
  bySku(world, product, (sku) => pieces(world, sku, store));

/** Of one store when the request names one, else of the warehouse and all stores. */
export const stock: Handler = ({ world, body }) => {
  const product = productOf(world, body.text("productCode"));
  if (!product) return refuse("", "Товар не найден.");
  const code = body.text("siteId") || body.text("storeId");
  if (!code) return answer([everywhere(world, product.code)]);

  const store = storeOf(world, code);
  // An unknown store, one that gives no pickup and a product that cannot be picked up all get the
  // same refusal.
  if (!store || !givesPickup(store) || !product.pickup) {
    return refuse("", "Этот магазин сейчас не выдаёт заказы с этим товаром.");
  }
  const sku = body.text("skuCode") || body.text("productId");
  const counts = inStore(world, product.code, code);
  // `counts` holds only this product's SKUs, so the id of any other SKU counts as 0 in the store.
  const count = sku ? (counts[sku] ?? 0) : sum(counts);
  const inWarehouse = sku ? pieces(world, sku, warehouse) : everywhere(world, product.code).stock;
  // An empty store alone is no refusal: 0 there and 4 in the warehouse answers with a stock of 0.
  // Only when both have none is the call refused.
  if (count + inWarehouse < 1) return refuse("", "Товара нет ни в магазине, ни на складе.");
  return answer([{ stock: count }]);
};

/**
 * A store that has none of the product answers with zeros; only an unknown product or store is
 * refused.
 */
export const stockInStore: Handler = ({ world, body }) => {
  const product = productOf(world, body.text("productCode"));
  const store = storeOf(world, body.text("siteId"));
  if (!product || !store) return refuse("", "Магазин не найден.");
  const skuPickupStocks = inStore(world, product.code, store.code);
  const record: PickupStock = { skuPickupStocks, stock: sum(skuPickupStocks) };
  return answer([record]);
};
