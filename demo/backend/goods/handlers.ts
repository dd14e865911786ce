import type { ProductDetail } from "../../../widget/records/goods";
import { answer, type Handlers, refuse } from "../call";
import { productOf, skusOf } from "../world";
import { productSummary, skuRow } from "./records";

export const goodsHandlers: Handlers = {
  goodsInfo: ({ world, now, args: [code = ""] }) => {
    const product = productOf(world, code);
    if (!product) return refuse("", "Товар не найден.");
    const detail: ProductDetail = {
      summary: productSummary(world, product, now),
      rows: skusOf(world, code).map((sku) => skuRow(sku, product)),
      sizeList: product.sizes,
      stockLevel: [{ lowStock_moreThan: 3, highStock_moreThan: 10 }],
    };
    return answer([detail]);
  },
};
