/*
 * Builds complete temporary orders for tests from the blank records, with overrides laid on top.
 */
import type { TempOrder, TempOrderLine, TempOrderPrice, TempSubOrder } from "../../../records/checkout";
import { blankLine, blankOrder, blankPart } from "./readOrders";

/**
 * The amounts agree: 3980 - 398 + 300 = 3882.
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

/** A line for tests. */
export function sampleLine(line: Partial<TempOrderLine> & { shoes?: true } = {}): TempOrderLine {
  // `shoes` is no field of a line, so it is taken out and becomes the flag "Y" or "N". A given
  // summaryInfo replaces that flag too.
  const { shoes, ...given } = line;
  const summaryInfo = { ...blankLine.summaryInfo, isShoesFlag: shoes ? "Y" : "N" } as const;
  return { ...blankLine, productId: "1001010902", productCode: "M100101", summaryInfo, ...given };
}

/** An order for tests. */
export function sampleOrder(
  order: Partial<TempOrder> = {},
  products: TempOrderLine[] = [sampleLine()],
  part: Partial<TempSubOrder> = {},
): TempOrder {
  // `order` is spread last, so an `orders` list in it discards `products` and `part`.
  return {
    ...blankOrder,
    tempId: "70001",
    userId: "5001",
    saleChannel: "APP",
    price: samplePrice,
    giftActivities: [],
    orders: [{ ...blankPart, shipType: "SHIP_TO_HOME", price: samplePrice, products, ...part }],
    ...order,
  };
}
