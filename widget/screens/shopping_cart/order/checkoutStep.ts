import type { CartLine } from "../../../records/cart";
import { app } from "../../../script/app";
import { readUser } from "../../../shop/account/user";
import { gaProductLine } from "../../../shop/analytics/productLine";
import { cart } from "../cartState";

const pages = {
  1: { pageType: "cart", pageTitle: "shopping cart", pageName: "cart: shopping cart" },
  2: { pageType: "checkout", pageTitle: "billing information", pageName: "checkout: billing information" },
};

/** Who the analytics are told of; "" until the back end has said it. */
let userId = "";
let asking: Promise<void> | undefined;

/** Nothing that the customer sees waits for it. */
export function askUserId(): void {
  asking = readUser().then((user) => {
    userId = user?.userId ?? "";
  });
}

export async function reportOpening(): Promise<void> {
  const lines = cart.peek().lines.map(({ line }) => line);
  await asking;
  reportCheckoutStep(1, lines);
}

/** For the host's analytics: step 1 is the cart as it opens, step 2 the order that leaves it. */
export function reportCheckoutStep(step: 1 | 2, lines: readonly CartLine[]): void {
  const products = lines
    .map(({ productDetail, productId, quantity }) => gaProductLine({ ...productDetail, productId }, quantity))
    // The back end can send a line without its goods.
    .filter(({ dimension1, name }) => dimension1 && name);
  app.host("gaCheckoutFlow", {
    siteType: "mobile",
    ...pages[step],
    pageCategory: "page category",
    userID: userId,
    ecommerce: { currencyCode: "RUB", checkout: { actionField: { step }, products } },
  });
}
