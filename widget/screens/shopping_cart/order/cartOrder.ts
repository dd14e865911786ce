import type { CartLine, PromotionResult } from "../../../records/cart";
import type { TempOrderActivityGroup, TempOrderProduct } from "../../../records/checkout";
import type { GiftChoice } from "../../../records/goods";
import { kopecks } from "../../../script/formats";
import type { OrderStart } from "../../../shop/cart/startOrder";
import { giftLine } from "../../../shop/gifts/gifts";

interface CartOrder {
  /** Each with the quantity that it shows. */
  ticked: readonly CartLine[];
  promotions: readonly PromotionResult[];
  gifts: GiftChoice[];
  userId: string;
  now: number;
}

/** The ticked lines as an order. */
export function cartOrder({ ticked, promotions, gifts, userId, now }: CartOrder): OrderStart {
  return {
    source: "1",
    request: {
      creationTime: now,
      userId,
      saleChannel: "APP",
      products: ticked.map(orderedProduct),
      activities: ticked.flatMap((line) => activityGroups(line, promotions)),
      gifts: gifts.map(giftLine),
    },
    stock: ticked.map((line) => ({
      distribution: line.distribution,
      productCode: line.productCode,
      productId: line.productId,
      storeId: line.distributionId,
      quantity: String(line.quantity),
      freightTemplateId: line.productDetail.summaryInfo.deliveryTemplateId,
    })),
    gifts,
  };
}

function orderedProduct(line: CartLine): TempOrderProduct {
  return {
    distribution: line.distribution,
    distributionId: line.distributionId,
    productId: line.productId,
    productCode: line.productCode,
    quantity: line.quantity,
    price: line.productDetail.productDetailInfo.price,
    cartId: line.cartId,
    addressId: "",
    presaleActivityId: "",
    revisions: [],
    saleEquipment: line.saleEquipment ?? "",
    // Courier lines always carry the flag: the warehouse is where they come from.
    noStockPickup: line.distribution === "PICKUP" ? line.noStockPickup || "N" : "Y",
  };
}

/** The promotions under which a line was priced: the back end expects them once for each line. */
function activityGroups(line: CartLine, promotions: readonly PromotionResult[]): TempOrderActivityGroup[] {
  const pickup = line.distribution === "PICKUP";
  const holds = (result: PromotionResult) =>
    pickup
      ? result.distributionId === line.distributionId
      : result.distribution === "EXPRESS" &&
        result.products.some(({ productDetailInfo }) => productDetailInfo.productId === line.productId);
  return promotions.filter(holds).map(({ distributionId, activities }) => ({
    distribution: pickup ? "PICKUP" : "EXPRESS",
    distributionId,
    activity: activities,
  }));
}

/** Whether an order costs more than one may; without a limit none does. */
export function overLimit(total: number, limit: number | undefined): boolean {
  return limit ? kopecks(total) > kopecks(limit) : false;
}
