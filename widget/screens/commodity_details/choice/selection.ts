/** What the customer chooses on this page, and what follows from it. */
import { computed, type ReadonlySignal } from "@preact/signals";
import type { ProductDetail, ProductPictureSet, ProductSummary, SpuStock } from "../../../records/goods";
import { followFreight } from "../delivery/delivery";
import { type Chips, createChips } from "./chips";
import { createPurchaseTerms, type PurchaseTerms } from "./purchaseTerms";

export interface Selection extends Chips, PurchaseTerms {
  product: ProductSummary;
}

export function createSelection(
  detail: ProductDetail,
  stock: SpuStock,
  pictures: ReadonlySignal<ProductPictureSet>,
  skuCode?: string,
): Selection {
  const chips = createChips(detail, stock, pictures, skuCode);
  // Undefined until colour and size have led to a SKU; the terms then follow each change of it.
  const sku = computed(() => chips.choice.sku.value?.productId);
  const terms = createPurchaseTerms(detail, stock, sku);
  // Comes after the terms, because it watches their quantity. It starts an effect at once, and an
  // empty template id starts none.
  followFreight(detail.summary.deliveryTemplateId, terms.quantity);
  // The terms are spread last, so they would win over a chip member of the same name.
  return { product: detail.summary, ...chips, ...terms };
}
