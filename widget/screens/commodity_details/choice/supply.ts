import type { PickupStock, SpuStock } from "../../../records/goods";
import { pickupSupply } from "../../../shop/stock/pickupSupply";
import { type StockLevel, stockLevel, type Thresholds } from "../../../shop/stock/stockLevel";

/** "" while the customer has not chosen how to get the goods. */
export type Way = "" | "EXPRESS" | "PICKUP";

/** What the customer's choice can draw on. */
export interface Terms extends Thresholds {
  way: Way;
  /** Colour and size have led to a SKU. */
  sku: boolean;
  /** A pick-up store is chosen. */
  store: boolean;
  /** Pieces that this choice can draw on. */
  stock: number;
  /** Pieces of the SKU that the store can get from the express warehouse. */
  warehouse: number;
  /** The most that one purchase of the SKU may hold; 0 for no limit. */
  limit: number;
}

export interface Supply {
  level: StockLevel | "transfer";
  /** The quantity can be bought. */
  ready: boolean;
}

export const drawsOnStore = (terms: Terms) => terms.way === "PICKUP" && terms.store && terms.sku;

export function supplyOf(terms: Terms, wanted: number): Supply {
  const { stock, low, warehouse } = terms;
  const ready = wanted <= stock && stock >= low;
  if (drawsOnStore(terms) && !ready) {
    const transfer = pickupSupply({ wanted, store: stock, warehouse }) === "transfer";
    return { level: transfer ? "transfer" : "none", ready: transfer };
  }
  return { level: stockLevel(stock, terms), ready };
}

/** Pieces that a store can get from the express warehouse: none of a SKU that it doesn't list. */
export function transferable(sku: string | undefined, warehouse: Record<string, number>, shelf?: PickupStock): number {
  if (sku === undefined || (shelf && !(sku in shelf.skuPickupStocks))) return 0;
  return warehouse[sku] ?? 0;
}

/** Pieces that the chosen way of delivery draws on; a SKU that the stock doesn't name has none. */
export function stockInForce(
  way: Way,
  sku: string | undefined,
  stock: Omit<SpuStock, "hasStock">,
  shelf?: PickupStock,
): number {
  if (way === "PICKUP" && shelf) return sku === undefined ? shelf.stock : (shelf.skuPickupStocks[sku] ?? 0);
  if (way === "EXPRESS") return sku === undefined ? stock.stock : (stock.expressSkuStocks[sku] ?? 0);
  return sku === undefined ? stock.totalStock : (stock.skuStocks[sku] ?? 0);
}
