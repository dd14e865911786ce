import type { ColorChip, ProductDetail, SkuRow } from "../../records/goods";

export interface Offer {
  colours: ColorChip[];
  sizes: string[];
}

/**
 * Colours and sizes to choose from: those of some SKU that `offered` lets through. Colours stand in the order of the
 * picture set; one that it lacks, or all without it, follow from the SKUs.
 */
export function offerOf(
  { rows, sizeList }: Pick<ProductDetail, "rows" | "sizeList">,
  chips: readonly ColorChip[] = [],
  offered: (sku: SkuRow) => boolean = () => true,
): Offer {
  const skus = rows.filter(offered);
  const candidates = [...chips, ...skus.map(({ colorNo, styleText }) => ({ colorNo, styleText, chipPic: "" }))];
  const first = new Map(candidates.toReversed().map((chip) => [chip.colorNo, chip]));
  return {
    colours: candidates.filter((chip) => first.get(chip.colorNo) === chip && skus.some(isOf(chip))),
    sizes: [...new Set(sizeList)].filter((size) => skus.some((sku) => sku.sizeText === size)),
  };
}

const isOf = (chip: ColorChip) => (sku: SkuRow) => sku.colorNo === chip.colorNo;
