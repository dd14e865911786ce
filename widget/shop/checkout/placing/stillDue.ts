import { app } from "../../../script/app";
import { signedIn } from "../../../script/session";
import { t as common } from "../../../script/texts/fixed/requests";
import { readPlacedOrders } from "./findPlaced";

/**
 * Whether a payment that was handed over before may be handed over again: since then its orders may have been paid or
 * cancelled, also one by one. Nothing when that can't be found out.
 */
export async function stillDue(orderIds: readonly string[]): Promise<boolean | undefined> {
  const orders = await readPlacedOrders(orderIds);
  if (!orders) {
    if (signedIn()) app.toast(common.request_error);
    return undefined;
  }
  const toPay = orders.filter(({ payMethod }) => payMethod !== "cash");
  return toPay.every(({ status }) => status === "UNPAID" || status === "WAIT_DEPOSIT_PAY");
}
