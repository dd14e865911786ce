import type {
  BundleCheckItem,
  BundleCheckResult,
  CartLine,
  DeliveryGroup,
  PromotionActivity,
  PromotionResult,
} from "../../records/cart";
import type { GiftOffer } from "../../records/goods";
import { kopecks } from "../../script/formats";
import { bundleKey } from "./groupLines";

/** A ticked line with the quantity that its field shows. */
export interface TickedLine {
  line: CartLine;
  quantity: number;
}

/** The ticked lines as the back end prices them: together by way of delivery, store and transfer. */
export function promotionRequest(ticked: readonly TickedLine[], allTicked: boolean): DeliveryGroup[] {
  const groups = new Map<string, DeliveryGroup>();
  for (const { line, quantity } of ticked) {
    const pickup = line.distribution === "PICKUP";
    const id = pickup ? `${line.distributionId}|${line.noStockPickup}` : "EXPRESS";
    const group = groups.get(id) ?? {
      distributionId: line.distributionId,
      checked: allTicked,
      goods: [],
      distribution: line.distribution,
      saleChannel: "APP",
      ...(pickup && { noStockPickup: line.noStockPickup || "N" }),
      userId: line.userId,
    };
    const { approval, enabledFlag } = line.productDetail.summaryInfo;
    const { productCode, productId } = line;
    group.goods.push({ checked: true, approval, productCode, productId, quantity, enabledFlag });
    groups.set(id, group);
  }
  return [...groups.values()];
}

/** The ticked lines that belong to a bundle, for the question whether it is complete. */
export function bundleRequest(ticked: readonly TickedLine[]): BundleCheckItem[] {
  return ticked.flatMap(({ line, quantity }) => {
    if (!line.bundleInfo) return [];
    const { productId, productCode } = line.bundleInfo;
    const place =
      line.distribution === "PICKUP"
        ? { distributionId: line.distributionId, noStockPickup: line.noStockPickup || "N" }
        : { distributionId: "" };
    return [{ productId, productCode, quantity, distribution: line.distribution, ...place }];
  });
}

/** Pieces that each bundle lacks, 0 when it is complete. */
export function lackingPieces(results: readonly BundleCheckResult[]): ReadonlyMap<string, number> {
  return new Map(results.map((result) => [bundleKey(result, result.bundledId), result.alsoNeedBuy ?? 0]));
}

export function totalOf(results: readonly PromotionResult[]): number {
  return results.reduce((sum, { activityPrice }) => sum + kopecks(activityPrice.transfer), 0) / 100;
}

/** The promotions that hold for a group of the cart, each once. */
export function activitiesOf(
  results: readonly PromotionResult[],
  group: Pick<CartLine, "distribution" | "distributionId" | "noStockPickup">,
): PromotionActivity[] {
  const own = results.filter(
    (result) =>
      result.distribution === group.distribution &&
      (group.distribution === "EXPRESS" ||
        (result.distributionId === group.distributionId &&
          (result.noStockPickup || "N") === (group.noStockPickup || "N"))),
  );
  return [...new Map(own.flatMap((result) => result.activities).map((activity) => [activity.id, activity])).values()];
}

/** Gifts go with what a courier brings. */
export function giftOffers(results: readonly PromotionResult[]): GiftOffer[] {
  return results.flatMap(({ distribution, gifts }) => (distribution === "EXPRESS" ? gifts : []));
}
