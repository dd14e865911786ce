import type { Distribution } from "../../records/cart";
import type { CheckoutSource, TempOrderIdGroup } from "../../records/checkout";

type ConfirmationWindow = "order_details_ems_win" | "order_details_zt_win" | "settlement_win";

/** One order is confirmed on the page of its way of delivery, several together; without any there is nothing to open. */
export function confirmationWindow(
  groups: TempOrderIdGroup[],
  way: Distribution,
  source: CheckoutSource,
): ConfirmationWindow | undefined {
  const orders = groups.reduce((sum, group) => sum + (group.tempIds?.length ?? 0), 0);
  if (orders === 0) return undefined;
  if (orders > 1 && source === "1") return "settlement_win";
  return way === "EXPRESS" ? "order_details_ems_win" : "order_details_zt_win";
}
