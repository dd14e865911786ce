import type { Distribution } from "../../records/cart";
import type { Flag } from "../../records/envelope";
import type { OrderStart } from "./startOrder";

/** The one thing that a customer buys without the cart. */
export interface Purchase {
  productCode: string;
  productId: string;
  quantity: number;
  price: number;
  distribution: Distribution;
  /** Store of a pick-up, else "". */
  store: string;
  /** The store gets the goods from the warehouse first. */
  byTransfer: boolean;
  /** Address of the store's listing that the customer came from. */
  addressId?: string;
  /** Scanned in a store today. */
  scanned: boolean;
  freightTemplateId: string;
}

/** What `startOrder` needs for buy now. */
export function buyNowOrder(purchase: Purchase, now: number): OrderStart {
  const { productCode, productId, quantity, price, distribution, store } = purchase;
  const pickup = distribution === "PICKUP";
  const transfer: { noStockPickup?: Flag } = pickup && purchase.byTransfer ? { noStockPickup: "Y" } : {};
  return {
    source: "2",
    request: {
      creationTime: Math.floor(now / 1000) * 1000,
      continueCreate: "Y",
      formSiteId: "",
      activities: [],
      products: [
        {
          distribution,
          distributionId: pickup ? store : "",
          productId,
          productCode,
          quantity,
          price,
          addressId: pickup ? "" : (purchase.addressId ?? ""),
          presaleActivityId: "",
          revisions: [],
          ...transfer,
          ...(purchase.scanned && { saleEquipment: "BARSCAN" }),
        },
      ],
      saleChannel: "APP",
    },
    stock: [
      {
        distribution,
        productCode,
        productId,
        storeId: pickup ? store : "",
        quantity,
        freightTemplateId: purchase.freightTemplateId,
      },
    ],
  };
}
