import { app } from "../../script/app";

/** The order list lies under this page, or below all others, or is not open yet. */
export function openOrders(): void {
  const list = app.shared.get("OrderListRoot");
  if (list === "YES") app.backTo("root");
  else if (list === "NO") app.backTo("my_order_form_win");
  else app.open("my_order_form_win", { isOderRoot: "N" });
}
