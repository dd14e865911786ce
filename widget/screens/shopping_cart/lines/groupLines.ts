import { type Signal, signal } from "@preact/signals";
import type { CartBundle, CartLine } from "../../../records/cart";
import { lineStatus } from "./lineStatus";

export interface GroupedCart<Item> {
  /** Every line, as the back end lists them. */
  lines: readonly Item[];
  /** In the order of the screen: stores first, then the courier. */
  groups: CartGroup<Item>[];
  /** Lines that can only be deleted. */
  invalid: Item[];
}

/** Lines that reach the customer together: all courier lines, or those of one store with or without a transfer. */
export interface CartGroup<Item> {
  id: string;
  ticked: Signal<boolean>;
  /** The group's heading tells of this line's store; it may be an invalid one. */
  first: CartLine;
  /** First the lines without a bundle, then bundle by bundle. */
  blocks: { id: string; bundle: CartBundle | undefined; items: Item[] }[];
  /** In the order of the screen. */
  lines: Item[];
}

type Place = Pick<CartLine, "distribution" | "distributionId"> & Partial<Pick<CartLine, "noStockPickup">>;

/** Where goods are handed over, and whether they come there by a transfer: what the back end prices together. */
export const placeKey = ({ distribution, distributionId, noStockPickup }: Place) =>
  distribution === "PICKUP" ? `${distributionId}|${noStockPickup || "N"}` : distribution;

/** The same bundle may stand in several groups. */
export const bundleKey = (place: Place, bundledId: string) => `${placeKey(place)}|${bundledId}`;

/** Items by their keys, both in the order in which they come. */
function gather<Item>(
  items: readonly Item[],
  keyOf: (item: Item) => string,
): [key: string, items: [Item, ...Item[]]][] {
  const groups = new Map<string, [Item, ...Item[]]>();
  for (const item of items) {
    const key = keyOf(item);
    const group = groups.get(key);
    if (group) group.push(item);
    else groups.set(key, [item]);
  }
  return [...groups];
}

const isGone = ({ line }: { line: CartLine }) => !["normal", "waiting"].includes(lineStatus(line).level);

export function groupLines<Item extends { line: CartLine }>(lines: readonly Item[]): GroupedCart<Item> {
  const sent = (way: string) => lines.filter(({ line }) => line.distribution === way);
  const groups = [
    ...gather(sent("PICKUP"), ({ line }) => `${line.storeName}|${line.noStockPickup ?? ""}`),
    ...gather(sent("EXPRESS"), () => "EXPRESS"),
  ];
  return {
    lines,
    groups: groups.filter(([, members]) => !members.every(isGone)).map(([id, members]) => makeGroup(id, members)),
    invalid: groups.flatMap(([, members]) => members.filter(isGone)),
  };
}

function makeGroup<Item extends { line: CartLine }>(id: string, members: [Item, ...Item[]]): CartGroup<Item> {
  const valid = members.filter((item) => !isGone(item));
  const inOrder = [...valid.filter(({ line }) => !line.bundleInfo), ...valid.filter(({ line }) => line.bundleInfo)];
  const blocks = gather(inOrder, ({ line }) => (line.bundleInfo ? bundleKey(line, line.bundleInfo.bundledId) : "")).map(
    ([id, items]) => ({ id, bundle: items[0].line.bundleInfo, items }),
  );
  return { id, ticked: signal(false), first: members[0].line, blocks, lines: blocks.flatMap(({ items }) => items) };
}
