/** How much one customer may buy. */
import { skuOf, type World } from "../world";

/** Kopecks, after promotions. */
export const orderLimit = 50_000_00;

/** The smallest limit that the quantities of one SKU exceed together, if any does. */
export function exceededLimit(world: World, lines: { sku: string; quantity: number }[]): number | undefined {
  const wanted = new Map<string, number>();
  for (const { sku, quantity } of lines) wanted.set(sku, (wanted.get(sku) ?? 0) + quantity);
  const exceeded = [...wanted].flatMap(([id, quantity]) => {
    const limit = skuOf(world, id)?.limit ?? 0;
    return limit > 0 && quantity > limit ? [limit] : [];
  });
  return exceeded.length > 0 ? Math.min(...exceeded) : undefined;
}
