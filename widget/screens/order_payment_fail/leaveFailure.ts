import { app } from "../../script/app";
import { kAPP_AREA_VERSION } from "../../script/settings";
import { goRoot } from "../../shop/payment/openOrders";

/** The host leads on; in the other edition every way goes back to the choice of how to pay. */
export function leaveFailure(request: "reCheck" | "goRoot"): void {
  if (kAPP_AREA_VERSION !== "1") app.backTo("order_payment_win");
  else if (request === "goRoot") goRoot();
  else app.host(request);
}
