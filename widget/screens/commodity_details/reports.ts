/** What the host's analytics hear of this page. */
import type { ProductSummary } from "../../records/goods";
import { app } from "../../script/app";

type Product = Pick<ProductSummary, "productCode" | "name">;

/**
 * Category and request are the same for each interaction. Callers vary action and label, and name
 * an event only where the usual one doesn't fit.
 */
function tell(eventAction: string, eventLabel: string, event = "productDetailInteractions"): void {
  app.host("gaEvent", { event, eventCategory: "product page", eventAction, eventLabel });
}

/**
 * This goes out as a product click through gaEcommerce, not through tell. The list is named twice,
 * once for the action and once in the product; position is 0 for each product.
 */
export function reportView({ productCode, name, minPrice }: ProductSummary, list: string): void {
  const product = { id: productCode, name, dimension3: "product color", price: minPrice, list, position: 0 };
  app.host("gaEcommerce", {
    event: "productClick",
    ecommerce: { currencyCode: "RUB", click: { actionField: { list }, products: [product] } },
  });
}

/**
 * Product M1 with the name "Шарф" gives the label "M1:Шарф".
 */
export const reportSize = ({ productCode, name }: Product) => tell("size", `${productCode}:${name}`);
export const reportQuantity = ({ productCode, name }: Product) => tell("quantity", `${productCode}:${name}`);
/** Analytics know this event by its own spelling. */
export const reportColour = (colour: string, { name }: Product) =>
  tell("color", `${colour}:${name}`, "productDetailinteractions");
/**
 * The label starts with the SKU, not with the product code as for size and quantity.
 */
export const reportFavourite = (sku: string, { name }: Product) =>
  tell("save for later", `${sku}:${name}`, "addToWishlist_saveForLater");
export const reportZoom = (picture: string) => tell("image", picture, "productDetailInteractionsImage");
export const reportSizeChart = ({ name }: Product) => tell("product size chart", name, "sizeChart");
export const reportFindInStore = (sku: string, { name }: Product) =>
  tell("find in store - initiate", `${sku}:${name}`, "findInStore");
export const reportSharing = (channel: string, { productCode, name }: Product) =>
  tell(channel, `${productCode}:${name}`, "socialSharing");
/**
 * Both cases share one action, but differ in label and event: "clicked" gives "view more reviews
 * clicked" and moreReviewsClicked.
 */
export const reportMoreReviews = (what: "displayed" | "clicked") =>
  tell(
    "product review",
    `view more reviews ${what}`,
    what === "clicked" ? "moreReviewsClicked" : "moreReviewsDisplayed",
  );

/**
 * It bypasses tell, which would set the category to "product page". The label must be text, so a
 * depth of 25 goes out as "25".
 */
export function reportDepth(depth: number): void {
  app.host("gaEvent", {
    event: "pageScrroll",
    eventCategory: "page scroll",
    eventAction: "pagePath",
    eventLabel: String(depth),
  });
}
