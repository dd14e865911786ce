/** Why a cart line can or can't be ordered as it stands. */
import type { CartLineStatus } from "../../../widget/records/cart";
import { isOnSale, isOpen, isValid } from "../onSale";
import { supply } from "../stock";
import { productOfSku, storeOf, type Way, type World } from "../world";

interface Wanted {
  sku: string;
  quantity: number;
  way: Way;
}

/**
 * The first reason that applies is the one given, so a withdrawn product is reported as such and
 * its stock isn't looked at.
 */
export function lineStatus(world: World, { sku, quantity, way }: Wanted, now: number): CartLineStatus {
  const product = productOfSku(world, sku);
  if (!product || !isValid(product)) return "CHECK_PRODUCT_IS_INACTIVE";
  if (!isOnSale(product)) return "PRODUCT_IS_DELIST";
  if (!isOpen(product, now)) return "PRODUCT_IS_DELIST_AUTOLIST";
  // A pickup line has to pass the checks on its store and on the product's pickup flag; delivery
  // by courier skips them.
  if (way.distribution === "PICKUP") {
    const store = storeOf(world, way.store);
    if (!store) return "CHECK_STOREID_IS_NULL";
    if (!product.pickup) return "CHECK_PRODUCT_NOT_SUPPORT_PICKUP";
    if (!store.online || !store.pickup) return "SITE_NOT_SUPPORT_PICKUP";
    if (store.suspended) return "SITE_SERVICE_PAUSE";
  }
  // Too few pieces give the same status as none: 30 wanted of 25 reads as zero stock, while
  // exactly 25 pass.
  return supply(world, sku, way) < quantity ? "CHECK_PRODUCT_STOCK_IS_ZERO" : "CHECK_SUCCESS";
}
