/** The region files: names by id, and trees of places. */
import type { AreaNode } from "../../../widget/records/site";
import type { World } from "../world";

const names = (places: { id: string; name: string }[]): Record<string, string> =>
  Object.fromEntries(places.map(({ id, name }) => [id, name]));

export const provinceNames = (world: World): Record<string, string> => names(world.provinces);

/**
 * An unknown province gives an empty record, not undefined, so its file is still answered with
 * 200.
 */
export const townNames = (world: World, province: string): Record<string, string> =>
  names(world.towns.filter((town) => town.province === province));

/**
 * The tree is sent flat: a town points to its province by `parent`, and a province has no parent.
 */
export const areas = (world: World): AreaNode[] => [
  ...world.provinces.map(({ id, name }) => ({ value: id, name })),
  ...world.towns.map(({ id, name, province }) => ({ value: id, name, parent: province })),
];

/** Only where there are stores. */
export function areasWithStores(world: World): AreaNode[] {
  // A province stays only if a store's `region` names it too; keeping a town doesn't keep its
  // parent.
  const withStores = new Set(world.stores.flatMap(({ region }) => region));
  return areas(world).filter(({ value }) => withStores.has(value));
}
