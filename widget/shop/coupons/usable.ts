import type { Distribution } from "../../records/cart";

/** Whether a coupon is valid for an order delivered this way. */
export function usable(rangeType: string | undefined, distribution: Distribution | ""): boolean {
  switch (rangeType) {
    case "BOTH":
    case "ONLINE_OFFLINE":
      return true;
    case "EXPRESS":
      return distribution !== "PICKUP";
    case "PICKUP":
      return distribution === "PICKUP";
    default:
      return false;
  }
}
