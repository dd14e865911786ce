/*
 * Turns the stored lines of a cart into the records that the widget reads. For each line the sku
 * and product are looked up, then store, stock, status, bundle and product details are worked out
 * afresh from the world and the time given, and nothing is written back. Lines whose goods can't
 * be found are dropped before the order limit is added, so the limit lands on the first record
 * that is left.
 */
import type { CartBundle, CartLine as CartLineRecord } from "../../../widget/records/cart";
import { productSummary, skuRow } from "../goods/records";
import { givesPickup, isPresale } from "../onSale";
import { anywhere, pieces, warehouse } from "../stock";
import { type CartLine, flag, productOf, roubles, type Sku, type Store, skuOf, storeOf, type World } from "../world";
import { orderLimit } from "./limits";
import { lineStatus } from "./lineStatus";

/**
 * Gives the first bundle that holds the product, whether or not the cart has the other products;
 * the `line` field lists all of the bundle's products.
 */
function bundleOf(world: World, sku: Sku): CartBundle | undefined {
  const bundle = world.bundles.find(({ products }) => products.includes(sku.product));
  return (
    bundle && {
      bundledId: bundle.id,
      bundledName: bundle.name,
      bundledNumber: bundle.number,
      line: bundle.products.map((spuCode) => ({ spuCode })),
      productId: sku.id,
      productCode: sku.product,
    }
  );
}

/**
 * A store that isn't found gives empty texts and a negative flag, so the record keeps its shape.
 */
const storeFields = (store: Store | undefined) => ({
  storeName: store?.name ?? "",
  address: store?.region ?? ["", "", ""],
  notice: store?.notice ?? "",
  pickupsign: flag(store !== undefined && givesPickup(store)),
});

/**
 * For courier lines `pickupsign` is empty and not a negative flag, since the question doesn't
 * arise there.
 */
const noStore = { storeName: "", address: ["", "", ""], notice: "", pickupsign: "" as const };

function lineRecord(world: World, line: CartLine, now: number): CartLineRecord[] {
  const sku = skuOf(world, line.sku);
  const product = sku && productOf(world, sku.product);
  // Covers an unknown sku and an unknown product alike. The empty list makes flatMap skip the
  // line, though it stays in the cart.
  if (!product) return [];
  const { distribution, store, transfer } = line.way;
  // Decides whether the stock is that of the chosen store or that of the warehouse.
  const pickup = distribution === "PICKUP";
  const bundleInfo = bundleOf(world, sku);
  return [
    {
      cartId: line.id,
      userId: line.customer,
      productCode: product.code,
      productId: sku.id,
      quantity: line.quantity,
      distribution,
      distributionId: store,
      noStockPickup: pickup ? flag(transfer) : "",
      ...(pickup ? storeFields(storeOf(world, store)) : noStore),
      status: lineStatus(world, line, now),
      stock: pieces(world, sku.id, pickup ? store : warehouse),
      hasStock: flag(anywhere(world, sku.id) > 0),
      skuExpressStock: pieces(world, sku.id, warehouse),
      check: sku.limit > 0,
      limitNum: sku.limit,
      ...(isPresale(world, product, now) && { preSaleType: "FRONT_MONEY_PRE_SALE" }),
      ...(line.scanned && { saleEquipment: line.scanned }),
      ...(bundleInfo && { bundleInfo }),
      productDetail: {
        summaryInfo: productSummary(world, product, now),
        productDetailInfo: skuRow(sku, product),
        intenCode: product.kind,
      },
    },
  ];
}

/** The first line also tells the most that one order may cost. */
export const cartRecords = (world: World, lines: CartLine[], now: number): CartLineRecord[] =>
  lines
    .flatMap((line) => lineRecord(world, line, now))
    .map((record, index) => (index === 0 ? { ...record, limitAmount: roubles(orderLimit) } : record));
