/*
 * Builds the object that passPayment writes as JSON for the host, from the reply to the placed
 * order, the orders themselves and the page that asks.
 */
import type { AmountSource, FormalOrderReply, TempOrder } from "../../records/checkout";

/** What the host's payment screen is told. */
export interface OrderPayParams {
  orderId: string[];
  parentId: string;
  /** Only the order list tells it here. */
  totalAmount?: number | string;
  hasPickUp: boolean;
  codeFlag?: true;
  payIntervalMills: number;
  sourceOfAmount: AmountSource;
  orderInfo: { quantity: number };
}

/** The page that asks for the payment. */
export type Payer = "order_details_ems" | "order_details_zt" | "settlement_stage2";

/**
 * What a page lists here overrides the value computed from the orders; with the empty entry the
 * orders decide.
 */
const differences: Record<Payer, Partial<Pick<OrderPayParams, "hasPickUp" | "codeFlag">>> = {
  order_details_ems: { hasPickUp: false, codeFlag: true },
  order_details_zt: { hasPickUp: true },
  settlement_stage2: {},
};

export function orderPayParams(placed: FormalOrderReply, orders: readonly TempOrder[], from: Payer): OrderPayParams {
  const lines = orders.flatMap((order) => order.orders.flatMap(({ products }) => products));
  // The spread must stay below hasPickUp: for "order_details_ems" a PICKUP order first gives true,
  // then false replaces it.
  return {
    orderId: placed.orderId,
    parentId: placed.parentId,
    hasPickUp: orders.some(({ distribution }) => distribution === "PICKUP"),
    ...differences[from],
    payIntervalMills: placed.payIntervalMills,
    sourceOfAmount: placed.sourceOfAmount,
    orderInfo: { quantity: lines.reduce((sum, { quantity }) => sum + Number(quantity), 0) },
  };
}
