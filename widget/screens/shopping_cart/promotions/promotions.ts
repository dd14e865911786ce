/** What the back end is asked about the ticked lines, each with the quantity now shown, and what its answers say. */
import type {
  BundleCheckItem,
  BundleCheckResult,
  CartLine,
  DeliveryGroup,
  PromotionActivity,
  PromotionResult,
} from "../../../records/cart";
import type { GiftOffer } from "../../../records/goods";
import { filled } from "../../../script/backend/filled";
import { kopecks } from "../../../script/formats";
import { blankOffer } from "../../../shop/gifts/gifts";
import { bundleKey, placeKey } from "../lines/groupLines";

/** The ticked lines as the back end prices them: together by way of delivery, store and transfer. */
export function promotionRequest(ticked: readonly CartLine[], allTicked: boolean): DeliveryGroup[] {
  const groups = new Map<string, DeliveryGroup>();
  for (const line of ticked) {
    const { distribution, distributionId, noStockPickup, userId, productCode, productId, quantity } = line;
    const { approval, enabledFlag } = line.productDetail.summaryInfo;
    const group = groups.get(placeKey(line)) ?? {
      distributionId,
      checked: allTicked,
      goods: [],
      distribution,
      saleChannel: "APP",
      ...(distribution === "PICKUP" && { noStockPickup: noStockPickup || "N" }),
      userId,
    };
    group.goods.push({ checked: true, approval, productCode, productId, quantity, enabledFlag });
    groups.set(placeKey(line), group);
  }
  return [...groups.values()];
}

/** The ticked lines that belong to a bundle, for the question whether it is complete. */
export function bundleRequest(ticked: readonly CartLine[]): BundleCheckItem[] {
  return ticked.flatMap(({ bundleInfo, quantity, distribution, distributionId, noStockPickup }) => {
    if (!bundleInfo) return [];
    const { productId, productCode } = bundleInfo;
    const place =
      distribution === "PICKUP" ? { distributionId, noStockPickup: noStockPickup || "N" } : { distributionId: "" };
    return [{ productId, productCode, quantity, distribution, ...place }];
  });
}

/** Pieces that each bundle lacks, 0 when it is complete. */
export function lackingPieces(results: readonly BundleCheckResult[]): ReadonlyMap<string, number> {
  return new Map(results.map((result) => [bundleKey(result, result.bundledId), result.alsoNeedBuy ?? 0]));
}

const blankResult: PromotionResult = {
  distribution: "EXPRESS",
  distributionId: "",
  noStockPickup: "",
  // Orders name them as they came.
  activities: [],
  products: [{ productDetailInfo: { productId: "" } }],
  gifts: [blankOffer],
  activityPrice: { transfer: Number.NaN },
};

/** The priced groups; nothing when one of them has no amount. */
export function readPromotions(sent: unknown[]): PromotionResult[] | undefined {
  const results = filled([blankResult], sent);
  return results.some(({ activityPrice }) => Number.isNaN(activityPrice.transfer)) ? undefined : results;
}

/** What the ticked lines cost together; 0, which can't be ordered, when an amount is none. */
export function totalOf(results: readonly PromotionResult[]): number {
  return results.reduce((sum, { activityPrice }) => sum + kopecks(activityPrice.transfer), 0) / 100 || 0;
}

/** The promotions that hold for the group of a line, each once. */
export function activitiesOf(results: readonly PromotionResult[], line: CartLine): PromotionActivity[] {
  const own = results.filter((result) => placeKey(result) === placeKey(line)).flatMap(({ activities }) => activities);
  return [...new Map(own.map((activity) => [activity.id, activity])).values()];
}

/** Gifts go with what a courier brings. */
export function giftOffers(results: readonly PromotionResult[]): GiftOffer[] {
  return results.flatMap(({ distribution, gifts }) => (distribution === "EXPRESS" ? gifts : []));
}
