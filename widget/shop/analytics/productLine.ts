import type { ProductSummary, SkuRow } from "../../records/goods";

interface Line {
  productId: string;
  summaryInfo: Pick<ProductSummary, "code" | "originPrice">;
  productDetailInfo: Pick<SkuRow, "name" | "styleText" | "sizeText" | "price">;
}

/** A product as the host's analytics count it in the cart and at each step of the checkout. */
export interface GaProductLine {
  id: string;
  dimension1: string;
  name: string;
  category: string;
  dimension3: string;
  dimension2: string;
  quantity: number;
  price: number;
  /** What is paid, the price before, and the price without tax. */
  metric1: number;
  metric2: number;
  metric3: number;
}

export function gaProductLine(line: Line, quantity: number): GaProductLine {
  const { summaryInfo, productDetailInfo: sku } = line;
  return {
    id: line.productId,
    dimension1: summaryInfo.code,
    name: sku.name,
    category: "Category 1/Category 2/Category 3/Category 4",
    dimension3: sku.styleText,
    dimension2: sku.sizeText,
    quantity,
    price: sku.price,
    metric1: sku.price,
    metric2: summaryInfo.originPrice,
    metric3: sku.price,
  };
}
