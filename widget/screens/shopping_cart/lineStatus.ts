import type { CartLine } from "../../records/cart";
import { pickupSupply } from "../../shop/stock/pickupSupply";

/** "normal" can be ordered, "waiting" not as it is; the other three can only be deleted. */
export type LineLevel = "normal" | "waiting" | "soldOut" | "offSale" | "invalid";

/** Keys of the texts that tell why a line waits. */
export type LineNote =
  | "stock_zero_edit_num"
  | "stock_zero_edit_delivery"
  | "site_service_pause"
  | "site_not_support_pickup"
  | "good_not_support_pickup"
  | "date_onDate";

export interface LineStatus {
  level: LineLevel;
  note?: LineNote;
  /** The store gets the goods from the warehouse first, which takes some days. */
  transfer?: true;
}

/** What can be done with a line at the quantity now shown, which may be another one than the back end judged. */
export function lineStatus(line: CartLine, quantity = line.quantity): LineStatus {
  const { summaryInfo } = line.productDetail;
  if (summaryInfo.enabledFlag === "N") return { level: "invalid" };

  switch (line.status) {
    case "CHECK_SUCCESS":
    case "CHECK_CHECK_SUCCESS":
      return quantity === line.quantity
        ? { level: "normal", ...comesByTransfer(line, quantity) }
        : bySupply(line, quantity);
    case "CHECK_PRODUCT_STOCK_IS_ZERO":
    case "PRODUCT_STOCK_IS_ZERO":
      return quantity === line.quantity ? shortOfStock(line) : bySupply(line, quantity);
    case "PRODUCT_IS_DELIST":
      return { level: "offSale" };
    case "PRODUCT_IS_DELIST_AUTOLIST":
      return summaryInfo.approval === "BE_GOING_TO_LIST"
        ? { level: "waiting", note: "date_onDate" }
        : { level: "invalid" };
    case "SITE_SERVICE_PAUSE":
      return notServed(line, "site_service_pause");
    case "SITE_NOT_SUPPORT_PICKUP":
      return notServed(line, "site_not_support_pickup");
    case "CHECK_PRODUCT_NOT_SUPPORT_PICKUP":
    case "PRODUCT_NOT_SUPPORT_PICKUP":
      return notServed(line, "good_not_support_pickup");
    default:
      return { level: "invalid" };
  }
}

/** The back end found too little for the quantity; whether it sells the goods elsewhere decides between note and end. */
function shortOfStock(line: CartLine): LineStatus {
  const { stock, hasStock, quantity } = line;
  const none = !stock || stock <= 0;
  if (none && hasStock !== "Y") return { level: "soldOut" };
  const transfer = comesByTransfer(line, quantity);
  if (transfer) return { level: "waiting", ...transfer };
  return { level: "waiting", note: none && stock !== undefined ? "stock_zero_edit_delivery" : "stock_zero_edit_num" };
}

function notServed({ stock, hasStock }: CartLine, note: LineNote): LineStatus {
  return hasStock === "N" && !(stock && stock > 0) ? { level: "soldOut" } : { level: "waiting", note };
}

/** The rule for a quantity that the customer has just changed, until the back end judges the line anew. */
function bySupply(line: CartLine, quantity: number): LineStatus {
  if (line.distribution !== "PICKUP") {
    return quantity <= (line.stock ?? 0) ? { level: "normal" } : { level: "waiting", note: "stock_zero_edit_num" };
  }
  const supply = supplyOf(line, quantity);
  if (supply === "none") return { level: "waiting", note: "stock_zero_edit_delivery" };
  if (supply === "store") return { level: "normal" };
  // A transfer that the line doesn't ask for yet has to be agreed first.
  return { level: line.noStockPickup === "Y" ? "normal" : "waiting", transfer: true };
}

export function supplyOf(line: CartLine, quantity: number) {
  const byTransfer = line.noStockPickup === "Y";
  return pickupSupply({ wanted: quantity, store: line.stock, warehouse: line.skuExpressStock, byTransfer });
}

function comesByTransfer(line: CartLine, quantity: number): { transfer: true } | undefined {
  return line.distribution === "PICKUP" && supplyOf(line, quantity) === "transfer" ? { transfer: true } : undefined;
}
