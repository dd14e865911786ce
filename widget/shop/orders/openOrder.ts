import { app } from "../../script/app";

/** Goods that a store sends go the same way as those from the warehouse. */
export const isDelivered = (distribution: string): boolean =>
  distribution === "EXPRESS" || distribution === "SITE_SEND";

/** Opens the details that fit the order's way. */
export function openOrder(distribution: string, orderNum: string, creationTime?: number): void {
  app.open(isDelivered(distribution) ? "my_order_details_express_win" : "my_order_details_pickup_win", {
    orderNum,
    ...(creationTime !== undefined && { time: String(creationTime) }),
  });
}
