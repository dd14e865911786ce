/** What the host's analytics hear of the cart. */
import type { CartLine } from "../../records/cart";
import { app } from "../../script/app";
import { gaProductLine } from "../../shop/analytics/productLine";
import type { TickedLine } from "./promotions";

const event = (name: string, eventAction: string, eventLabel = "") => ({
  event: name,
  eventCategory: "cart",
  eventAction,
  eventLabel,
});

const steps = {
  1: { pageType: "cart", pageTitle: "shopping cart", pageName: "cart: shopping cart" },
  2: { pageType: "checkout", pageTitle: "billing information", pageName: "checkout: billing information" },
};

/** Step 1 is the cart as it opens, step 2 the order that leaves it. */
export function reportCheckoutStep(step: 1 | 2, userID: string, lines: readonly TickedLine[]): void {
  if (step === 2) {
    const label = "proceed to checkout";
    app.host("gaEvent", event("cartMenuClick", "proceed to checkout, checkout with paypal etc.", label));
    app.host("gaEvent", event("proceedTocheckout", label, label));
  }
  app.host("gaCheckoutFlow", {
    siteType: "mobile",
    ...steps[step],
    pageCategory: "page category",
    userID,
    ecommerce: {
      currencyCode: "RUB",
      checkout: {
        actionField: { step },
        products: lines.map(({ line, quantity }) =>
          gaProductLine({ ...line.productDetail, productId: line.productId }, quantity),
        ),
      },
    },
  });
}

export function reportQuantity(): void {
  app.host("gaEvent", event("updateQuantityInCart", "update quantity"));
}

export function reportRemoved(lines: readonly CartLine[]): void {
  if (lines.length === 0) return;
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

export function reportMoved(lines: readonly CartLine[], products: readonly { productCode: string; skuCode: string }[]) {
  for (const { productCode, skuCode } of products) {
    app.host("insertCollection", { action: "添加", spu: productCode, sku: skuCode, page: "cart" });
  }
  app.host(
    "GAAddtoCollect",
    lines.map(({ productDetail }) => event("add to wishlist", "add to wishlist", productDetail.productDetailInfo.name)),
  );
}
