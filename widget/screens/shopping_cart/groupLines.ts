import type { CartLine } from "../../records/cart";
import { type LineLevel, lineStatus } from "./lineStatus";

/** Lines that reach the customer together: all courier lines, or those of one store with or without a transfer. */
export interface CartGroup<Item> {
  id: string;
  way: "PICKUP" | "EXPRESS";
  /** The group's heading tells of this line's store; it may be an invalid one. */
  first: CartLine;
  plain: Item[];
  bundles: BundledLines<Item>[];
}

export interface BundledLines<Item> {
  /** Unique in the whole cart. */
  id: string;
  name: string;
  /** Codes of the products that the bundle is made of. */
  products: string[];
  items: Item[];
}

export interface GroupedCart<Item> {
  /** In the order of the screen: stores first, then the courier. */
  groups: CartGroup<Item>[];
  /** Lines that can only be deleted. */
  invalid: Item[];
}

const gone: readonly LineLevel[] = ["soldOut", "offSale", "invalid"];

export function groupLines<Item extends { line: CartLine }>(items: readonly Item[]): GroupedCart<Item> {
  const stores = new Map<string, Item[]>();
  for (const item of items.filter(({ line }) => line.distribution === "PICKUP")) {
    const id = `${item.line.storeName}|${item.line.noStockPickup ?? ""}`;
    stores.set(id, [...(stores.get(id) ?? []), item]);
  }
  const courier = items.filter(({ line }) => line.distribution === "EXPRESS");
  const all = [...stores, ...(courier.length > 0 ? [["EXPRESS", courier] as const] : [])];

  const valid = ({ line }: Item) => !gone.includes(lineStatus(line).level);
  return {
    groups: all.flatMap(([id, members]) => makeGroup(id, members, members.filter(valid))),
    invalid: all.flatMap(([, members]) => members.filter((item) => !valid(item))),
  };
}

function makeGroup<Item extends { line: CartLine }>(
  id: string,
  members: readonly Item[],
  valid: readonly Item[],
): CartGroup<Item>[] {
  const first = members[0]?.line;
  if (!first || valid.length === 0) return [];
  return [
    {
      id,
      way: first.distribution === "PICKUP" ? "PICKUP" : "EXPRESS",
      first,
      plain: valid.filter(({ line }) => !line.bundleInfo),
      bundles: bundleBlocks(valid),
    },
  ];
}

/** How the bundle check names the block of a bundle; the same bundle may stand in several groups. */
export function bundleKey(
  { distribution, distributionId, noStockPickup }: Pick<CartLine, "distribution" | "distributionId" | "noStockPickup">,
  bundledId: string,
): string {
  return distribution === "PICKUP" ? `${distributionId}|${noStockPickup ?? ""}|${bundledId}` : `EXPRESS|${bundledId}`;
}

function bundleBlocks<Item extends { line: CartLine }>(items: readonly Item[]): BundledLines<Item>[] {
  const blocks = new Map<string, BundledLines<Item>>();
  for (const item of items) {
    const bundle = item.line.bundleInfo;
    if (!bundle) continue;
    const id = bundleKey(item.line, bundle.bundledId);
    const block = blocks.get(id) ?? {
      id,
      name: bundle.bundledName,
      products: bundle.line.map(({ spuCode }) => spuCode),
      items: [],
    };
    block.items.push(item);
    blocks.set(id, block);
  }
  return [...blocks.values()];
}

/** The lines of a group as they stand on the screen. */
export function linesOf<Item>({ plain, bundles }: CartGroup<Item>): Item[] {
  return [...plain, ...bundles.flatMap(({ items }) => items)];
}
