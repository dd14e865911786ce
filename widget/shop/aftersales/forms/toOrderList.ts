import { app } from "../../../script/app";

/** From the record of a cancellation, past its form. Where no order list lies beneath, the record just closes. */
export function toOrderList(): void {
  app.events.send("restartOrderList");
  app.backTo("my_order_form_win");
}

/** The swipe of iOS takes away one window and no more. */
export const leaveCancellation = (by: "arrow" | "key" | "swipe"): void =>
  by === "swipe" ? app.close() : toOrderList();
