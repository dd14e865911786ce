import { app } from "../../script/app";

/** The order list lies under this page, or below all others, or is not open yet. */
export function openOrders(): void {
  const list = app.shared.get("OrderListRoot");
  if (list === "YES") app.backTo("root");
  else if (list === "NO") app.backTo("my_order_form_win");
  else app.open("my_order_form_win", { isOderRoot: "N" });
}

/** Before all windows but the first close: no order list is open then, unless it is the first itself ("YES"). */
export function forgetOrderList(): void {
  if (app.shared.get("OrderListRoot") === "NO") app.shared.remove("OrderListRoot");
}

/** The host leads to its own first screen, and may keep the module's first window open. */
export function goRoot(): void {
  forgetOrderList();
  app.host("goRoot");
}

/** The same to the shop's home. */
export function goShopMall(): void {
  forgetOrderList();
  app.host("goShopMall");
}
