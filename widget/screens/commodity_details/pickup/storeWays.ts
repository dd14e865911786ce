import type { ProductSummary } from "../../../records/goods";
import type { SiteAvailability } from "../../../records/stores";

/** How a store can hand a product to a customer who came in through it. This edition shows no same-day delivery. */
export function storeWays(site: SiteAvailability, product: Partial<Pick<ProductSummary, "isPickup" | "isExpress">>) {
  const serves = site.siteStatus === "ONLINE" && site.pickupAvailable !== "N";
  return {
    pickup: serves && ![site.pickupFlag, site.pickupLimit, product.isPickup].includes("N"),
    sameDay: serves && ![site.supportSpeedFlag, site.topspeedFlag, product.isExpress].includes("N"),
  };
}
