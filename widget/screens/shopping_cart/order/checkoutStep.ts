import type { CartLine } from "../../../records/cart";
import { app } from "../../../script/app";
import { gaProductLine } from "../../../shop/analytics/productLine";
import { firstLine } from "../cartState";

const pages = {
  1: { pageType: "cart", pageTitle: "shopping cart", pageName: "cart: shopping cart" },
  2: { pageType: "checkout", pageTitle: "billing information", pageName: "checkout: billing information" },
};

/** For the host's analytics: step 1 is the cart as it opens, step 2 the order that leaves it. */
export function reportCheckoutStep(step: 1 | 2, lines: readonly CartLine[]): void {
  const products = lines.map(({ productDetail, productId, quantity }) =>
    gaProductLine({ ...productDetail, productId }, quantity),
  );
  app.host("gaCheckoutFlow", {
    siteType: "mobile",
    ...pages[step],
    pageCategory: "page category",
    userID: firstLine()?.userId ?? "",
    ecommerce: { currencyCode: "RUB", checkout: { actionField: { step }, products } },
  });
}
