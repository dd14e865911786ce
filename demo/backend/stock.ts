/** One stock table serves product page, cart, stores and refusals. */
import type { Way, World } from "./world";

export const warehouse = "WH";
const usualInWarehouse = 25;

export function pieces(world: World, sku: string, place: string): number {
  const usual = place === warehouse ? usualInWarehouse : world.stores.find((store) => store.code === place)?.usualStock;
  return world.stock[sku]?.[place] ?? usual ?? 0;
}

export function setPieces(world: World, sku: string, place: string, count: number): void {
  world.stock[sku] = { ...world.stock[sku], [place]: count };
}

/** The place that a way of delivery draws on. */
export const placeOf = (way: Way): string =>
  way.distribution === "EXPRESS" || (way.distribution === "PICKUP" && way.transfer) ? warehouse : way.store;

export const supply = (world: World, sku: string, way: Way): number => pieces(world, sku, placeOf(way));

/** The sum over all places. */
export const anywhere = (world: World, sku: string): number =>
  world.stores.reduce((sum, store) => sum + pieces(world, sku, store.code), pieces(world, sku, warehouse));
