/*
 * Builds temporary orders for tests, filled with plain defaults that a test overrides where it
 * matters. sampleOrder puts the lines, by default one from sampleLine, into a single part, and
 * uses samplePrice for both the order and that part.
 */
import type { TempOrder, TempOrderLine, TempOrderPrice } from "../../records/checkout";
import type { ProductSummary, SkuRow } from "../../records/goods";

/**
 * The figures agree: 3980 - 398 + 300 = 3882. The object is shared by the orders made here, so
 * copy it to change a value.
 */
export const samplePrice: TempOrderPrice = {
  total: 3980,
  discount: 398,
  additionalDiscount: 0,
  freight: 300,
  account: 3882,
  deposit: 0,
  restAccount: 0,
};

/** A line for tests: only what the rules of an order read is filled. */
export function sampleLine(line: Partial<TempOrderLine> & { shoes?: true } = {}): TempOrderLine {
  // `shoes` is no field of a line: it is taken out here and only sets isShoesFlag. A `summaryInfo`
  // that is given replaces that flag.
  const { shoes, ...given } = line;
  return {
    productId: "1001010902",
    productCode: "M100101",
    quantity: 1,
    productPromotionPrice: 0,
    productTotaldiscount: 0,
    summaryInfo: { isShoesFlag: shoes ? "Y" : "N" } as ProductSummary,
    productDetailInfo: {} as SkuRow,
    ...given,
  };
}

/** An order for tests. */
export function sampleOrder(order: Partial<TempOrder> = {}, products: TempOrderLine[] = [sampleLine()]): TempOrder {
  // Overrides replace whole fields: a given `price` leaves the price of the part as it is, and
  // given `orders` make `products` count for nothing.
  return {
    tempId: "70001",
    userId: "5001",
    distribution: "EXPRESS",
    distributionId: "",
    couponId: "",
    coupons: [],
    optimumCoupon: { couponId: "", name: "" },
    payMethod: "online",
    saleChannel: "APP",
    price: samplePrice,
    activities: [],
    giftActivities: [],
    orders: [
      {
        orderNum: "",
        shipType: "SHIP_TO_HOME",
        address: {},
        addressId: "",
        originAddress: { addressId: "" },
        userName: "",
        userPhone: "",
        nationalCode: "+7",
        planExpressCompany: "",
        planMinDeliveryDate: 0,
        planMaxDeliveryDate: 0,
        deliveryCost: 0,
        presaleActivityId: "",
        noStockPickup: "",
        siteId: "",
        price: samplePrice,
        products,
      },
    ],
    ...order,
  };
}
