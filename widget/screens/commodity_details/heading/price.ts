import type { ProductSummary, SkuRow } from "../../../records/goods";
import { isReduced } from "../../../script/formats";

interface Price {
  min: number;
  max: number;
  /** What the goods cost before, if that was more. */
  former: number | undefined;
  /** As CSS writes it; "" for the colour of the text. */
  colour: string;
}

/** Price of the chosen SKU, red by its price group; or the range of the product, in the back end's colour. */
export function priceOf(product: ProductSummary, sku: SkuRow | undefined): Price | undefined {
  const min = sku?.price || product.minPrice;
  const max = sku?.price || product.maxPrice;
  if (!min) return undefined;
  const former = product.originPrice > max ? product.originPrice : undefined;
  if (!sku) return { min, max, former, colour: product.priceColor };
  return { min, max, former, colour: isReduced(sku.priceType) ? "var(--sale)" : "" };
}
