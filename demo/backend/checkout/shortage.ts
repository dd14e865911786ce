/** Whether goods ordered together can all be had: several lines may draw on one shelf. */
import { pieces, placeOf } from "../stock";
import type { Way, World } from "../world";

interface Wanted {
  sku: string;
  quantity: number;
  way: Way;
}

export function isShort(world: World, lines: Wanted[]): boolean {
  const wanted = new Map<string, { sku: string; place: string; quantity: number }>();
  for (const { sku, quantity, way } of lines) {
    const place = placeOf(way);
    const shelf = `${sku}@${place}`;
    wanted.set(shelf, { sku, place, quantity: quantity + (wanted.get(shelf)?.quantity ?? 0) });
  }
  return [...wanted.values()].some(({ sku, place, quantity }) => pieces(world, sku, place) < quantity);
}
