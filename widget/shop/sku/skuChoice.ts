import { computed, type ReadonlySignal, signal } from "@preact/signals";

export type ChipKind = "colour" | "size";

/** What the chips need of a SKU. A row may carry more; the chosen one is given back whole. */
export interface SkuOption {
  colour: string;
  size: string;
}

export interface SkuChoice<Row extends SkuOption = SkuOption> {
  /** "" while none is chosen. */
  readonly colour: ReadonlySignal<string>;
  readonly size: ReadonlySignal<string>;
  /** The SKU that the two lead to. */
  readonly sku: ReadonlySignal<Row | undefined>;
  /** Chooses the value, or releases it when it is the chosen one. */
  toggle(kind: ChipKind, value: string): void;
  /** Whether the value can't be had together with what is chosen in the other row. */
  off(kind: ChipKind, value: string): boolean;
}

interface Options<Row> {
  /** Which SKUs are to be had; all, unless told. May read signals. */
  available?: (row: Row) => boolean;
  start?: Partial<SkuOption>;
}

/** A choice of colour and size that ends in one SKU. Where several SKUs fit, the last one counts. */
export function skuChoice<Row extends SkuOption>(
  rows: readonly Row[],
  { available = () => true, start = {} }: Options<Row> = {},
): SkuChoice<Row> {
  const chosen = { colour: signal(start.colour ?? ""), size: signal(start.size ?? "") };
  const find = (colour: string, size: string) => rows.findLast((row) => row.colour === colour && row.size === size);
  const off = (kind: ChipKind, value: string) => {
    const other = kind === "colour" ? chosen.size.value : chosen.colour.value;
    if (!other) return false;
    const row = kind === "colour" ? find(value, other) : find(other, value);
    return !row || !available(row);
  };
  return {
    colour: chosen.colour,
    size: chosen.size,
    sku: computed(() => find(chosen.colour.value, chosen.size.value)),
    off,
    toggle(kind, value) {
      const released = chosen[kind].peek() === value;
      // A chosen value can always be released, else two values that don't go together would lock the chips.
      if (released || !off(kind, value)) chosen[kind].value = released ? "" : value;
    },
  };
}
