import { computed, type ReadonlySignal, signal } from "@preact/signals";
import type { ColorChip, ProductDetail, ProductPictureSet, SkuRow, SpuStock } from "../../../records/goods";
import { type Offer, offerOf } from "../../../shop/sku/offer";
import { type ChipKind, type SkuChoice, type SkuOption, skuChoice } from "../../../shop/sku/skuChoice";
import { entrance } from "../pickup/pickupStore";
import { reportColour, reportSize } from "../reports";

/** Which colour and size the customer wants. */
export interface Chips {
  /** Their order and their swatches come with the picture file. */
  colours: ReadonlySignal<ColorChip[]>;
  sizes: string[];
  /** None is left anywhere. */
  soldOut: boolean;
  /** Nothing can be chosen: it is sold out, or the store that the page is bound to hands out none. */
  locked: boolean;
  choice: SkuChoice<SkuRow & SkuOption>;
  /** The chosen colour, unless the page was opened with it: all pictures come first. */
  pictured: ReadonlySignal<string>;
}

/** A second tap on a chip this soon is meant for the first one. */
const tapLock = 300;

/** The SKU that the page was opened with, as far as it is offered; else a size that is the only one. */
function startOf({ colours, sizes }: Offer, named: SkuOption | undefined): SkuOption {
  const colour = colours.find(({ colorNo }) => colorNo === named?.colour)?.colorNo ?? "";
  return { colour, size: sizes.find((size) => size === named?.size || sizes.length === 1) ?? "" };
}

export function createChips(
  { summary, rows, sizeList }: ProductDetail,
  stock: SpuStock,
  pictures: ReadonlySignal<ProductPictureSet>,
  skuCode?: string,
): Chips {
  const soldOut = stock.hasStock === "N";
  const inStock = (sku: SkuRow) => (stock.skuStocks[sku.productId] ?? 0) > 0;
  const locked = soldOut || (entrance !== undefined && !rows.some(inStock));
  const offered = soldOut || entrance || !rows.some(inStock) ? undefined : inStock;
  const offer = offerOf({ rows, sizeList }, [], offered);
  const colours = computed(() => offerOf({ rows, sizeList }, pictures.value.colorList, offered).colours);
  const skus = rows.map((row) => ({ ...row, colour: row.colorNo, size: row.sizeText }));
  const named = skus.find((sku) => sku.productId === skuCode);
  const choice = skuChoice(skus, { available: inStock, start: locked ? {} : startOf(offer, named) });

  const colourTapped = signal(false);
  const pictured = computed(() => (colourTapped.value ? choice.colour.value : ""));
  const taps = new Map<string, number>();
  function toggle(kind: ChipKind, value: string): void {
    const now = performance.now();
    if (now - (taps.get(kind + value) ?? -tapLock) < tapLock) return;
    taps.set(kind + value, now);
    choice.toggle(kind, value);
    colourTapped.value ||= kind === "colour";
    if (kind === "size") reportSize(summary);
    else reportColour(colours.value.find((colour) => colour.colorNo === value)?.styleText ?? "", summary);
  }
  return { colours, sizes: offer.sizes, soldOut, locked, pictured, choice: { ...choice, toggle } };
}
