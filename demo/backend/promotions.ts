/** How a promotion reaches the customer: as an activity, and perhaps with a gift. */
import type { PromotionActivity } from "../../widget/records/cart";
import type { GiftOffer } from "../../widget/records/goods";
import { pieces, warehouse } from "./stock";
import { flag, type Promotion, productOf, skusOf, type World } from "./world";

/** Nothing when no gift is left. */
function giftOffer(world: World, { id, gift = "" }: Promotion): GiftOffer[] {
  const product = productOf(world, gift);
  // One entry for each sku of the gift that the warehouse still has, so a size that has run out is
  // not offered.
  const giftAll = skusOf(world, gift)
    .filter((sku) => pieces(world, sku.id, warehouse) > 0)
    .map((sku) => ({
      productId: sku.id,
      productName: product?.name ?? "",
      colorCode: sku.colour.no,
      colorAlias: sku.colour.name,
      sizeAlias: sku.size,
      quantity: 1,
    }));
  // An empty list, not an offer without choices, lets flatMap drop the promotion and hasGiftsLeft
  // count to zero.
  if (!product || giftAll.length === 0) return [];
  return [{ activityId: id, productCode: product.code, productName: product.name, giftAll }];
}

export const giftOffers = (world: World, promotions: Promotion[]): GiftOffer[] =>
  promotions.flatMap((promotion) => giftOffer(world, promotion));

/**
 * Promotions of other kinds pass without a look at the stock.
 */
export const hasGiftsLeft = (world: World, promotion: Promotion): boolean =>
  promotion.kind !== "gift" || giftOffer(world, promotion).length > 0;

/**
 * A gift promotion disappears from the activities once its gifts are gone, though the caller's
 * list still holds it.
 */
export const activities = (world: World, promotions: Promotion[]): PromotionActivity[] =>
  promotions
    .filter((promotion) => hasGiftsLeft(world, promotion))
    .map(({ id, name, kind }) => ({ id, activityName: name, isFreeExpressActivity: flag(kind === "delivery") }));
