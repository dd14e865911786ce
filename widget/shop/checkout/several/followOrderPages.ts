import { app } from "../../../script/app";
import { withPerson } from "../person/person";
import type { TempOrders } from "../tempOrders/tempOrders";

/** What both checkouts take over in the same way from the page of one of their orders. */
export function followOrderPages(stored: TempOrders): void {
  app.events.on("pickupInfo", ({ orderId, pname, uPhone }) => {
    stored.amend(String(orderId), (order) => withPerson(order, pname, uPhone));
  });
  app.events.on("couponUnknown", ({ tempId }) => stored.forgetCoupon(tempId));
}
