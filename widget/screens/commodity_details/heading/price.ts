import type { ProductSummary, SkuRow } from "../../../records/goods";
import { isReduced } from "../../../script/formats";

export interface Price {
  min: number;
  max: number;
  /** What the goods cost before, if that was more. */
  former: number | undefined;
  reduced: boolean;
}

/** Price of the chosen SKU, or the range of the product. */
export function priceOf({ minPrice, maxPrice, originPrice }: ProductSummary, sku: SkuRow | undefined): Price {
  const min = Number(sku?.price ?? minPrice);
  const max = Number(sku?.price ?? maxPrice);
  const former = Number(originPrice) > max ? Number(originPrice) : undefined;
  return { min, max, former, reduced: former !== undefined || isReduced(sku?.priceType) };
}
