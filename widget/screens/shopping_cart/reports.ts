/** What the host's analytics hear of the customer's taps. */
import type { CartLine } from "../../records/cart";
import { app } from "../../script/app";

/**
 * Builds the common shape of a cart event. The label may be left out and is then an empty string,
 * as `reportQuantity` does.
 */
const event = (name: string, eventAction: string, eventLabel = "") => ({
  event: name,
  eventCategory: "cart",
  eventAction,
  eventLabel,
});

/**
 * Tells of one checkout in two events. They share the label, which the second also uses as its
 * action.
 */
export function reportOrder(): void {
  const label = "proceed to checkout";
  app.host("gaEvent", event("cartMenuClick", "proceed to checkout, checkout with paypal etc.", label));
  app.host("gaEvent", event("proceedTocheckout", label, label));
}

export function reportQuantity(): void {
  app.host("gaEvent", event("updateQuantityInCart", "update quantity"));
}

/**
 * Makes a single host call with one entry for each line, and each entry holds exactly one product.
 * Name, price, colour and size come from the SKU record, the quantity from the line record itself.
 * An empty list still makes the call, with an empty array.
 */
export function reportRemoved(lines: readonly CartLine[]): void {
  app.host(
    "GADeleteGoods",
    lines.map(({ productCode, productId, quantity, productDetail: { productDetailInfo: sku } }) => ({
      event: "productRemove",
      productSKUAdded: productCode,
      productNameAdded: sku.name,
      ecommerce: {
        currencyCode: "RUB",
        remove: {
          products: [
            {
              id: productId,
              price: sku.price,
              color: sku.styleText,
              size: sku.sizeText,
              rating: "",
              number_of_product_reviews: "",
              variation_product_id: "",
              list: "cart list",
              quantity,
            },
          ],
        },
      },
    })),
  );
}

/**
 * The collection gets one call for each product, the analytics one call with an event for each
 * line. The two lists are not matched with each other, so their lengths may differ.
 */
export function reportMoved(lines: readonly CartLine[], products: readonly { productCode: string; skuCode: string }[]) {
  for (const { productCode, skuCode } of products) {
    app.host("insertCollection", { action: "添加", spu: productCode, sku: skuCode, page: "cart" });
  }
  app.host(
    "GAAddtoCollect",
    lines.map(({ productDetail }) => event("add to wishlist", "add to wishlist", productDetail.productDetailInfo.name)),
  );
}
