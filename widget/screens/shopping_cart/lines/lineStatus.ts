import type { CartLine } from "../../../records/cart";
import { formatDate } from "../../../script/formats";
import { t as own } from "../../../script/texts/fixed/cart";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { type PickupSupply, pickupSupply } from "../../../shop/stock/pickupSupply";

export interface LineStatus {
  /** "normal" can be ordered, "waiting" not as it is; the other three can only be deleted. */
  level: "normal" | "waiting" | "soldOut" | "offSale" | "invalid";
  /** Why a line waits, in words. */
  note?: string;
  /** The store gets the goods from the warehouse first, which takes some days. */
  transfer?: true;
}

/** The warehouse could help the store, but only the choice of a store asks for a transfer. */
const toBeAgreed: LineStatus = { level: "waiting", note: own.choose_store_again };

/** What can be done with a line at the quantity now shown, which may be another one than the back end judged. */
export function lineStatus(line: CartLine, quantity = line.quantity): LineStatus {
  const { enabledFlag, approval, planOnDate } = line.productDetail.summaryInfo;
  if (enabledFlag === "N") return { level: "invalid" };

  switch (line.status) {
    case "CHECK_SUCCESS":
    case "CHECK_CHECK_SUCCESS":
      return quantity === line.quantity ? { level: "normal", ...transferOf(line) } : bySupply(line, quantity);
    case "CHECK_PRODUCT_STOCK_IS_ZERO":
    case "PRODUCT_STOCK_IS_ZERO":
      return quantity === line.quantity ? shortOfStock(line) : bySupply(line, quantity);
    case "PRODUCT_IS_DELIST":
      return { level: "offSale" };
    case "PRODUCT_IS_DELIST_AUTOLIST":
      if (approval !== "BE_GOING_TO_LIST") return { level: "invalid" };
      return { level: "waiting", note: `${t.date_onDate} ${formatDate(planOnDate, "DD MM HH:mm")}` };
    case "SITE_SERVICE_PAUSE":
      return notServed(line, t.site_service_pause);
    case "SITE_NOT_SUPPORT_PICKUP":
      return notServed(line, t.site_not_support_pickup);
    case "CHECK_PRODUCT_NOT_SUPPORT_PICKUP":
    case "PRODUCT_NOT_SUPPORT_PICKUP":
      return notServed(line, t.good_not_support_pickup);
    default:
      return { level: "invalid" };
  }
}

/** The back end found too little for the quantity; whether it sells the goods elsewhere decides between note and end. */
function shortOfStock(line: CartLine): LineStatus {
  const { stock, hasStock, noStockPickup } = line;
  if ((stock ?? 0) <= 0 && hasStock !== "Y") return { level: "soldOut" };
  const transfer = transferOf(line);
  if (transfer && noStockPickup !== "Y") return toBeAgreed;
  const note = stock === undefined || stock > 0 ? t.stock_zero_edit_num : t.stock_zero_edit_delivery;
  return { level: "waiting", note, ...transfer };
}

function notServed({ stock, hasStock }: CartLine, note: string): LineStatus {
  return hasStock === "N" && (stock ?? 0) <= 0 ? { level: "soldOut" } : { level: "waiting", note };
}

/** The rule for a quantity that the customer has just changed, until the back end judges the line anew. */
function bySupply(line: CartLine, quantity: number): LineStatus {
  const supply = supplyOf(line, quantity);
  if (supply === "none") return { level: "waiting", note: t.stock_zero_edit_delivery };
  if (supply === "store") return { level: "normal" };
  return line.noStockPickup === "Y" ? { level: "normal", transfer: true } : toBeAgreed;
}

/** Where a quantity would come from: "store" is the line's own place, which for a courier is the warehouse. */
export function supplyOf(line: CartLine, quantity: number): PickupSupply {
  // A stock that the back end doesn't name holds nobody back: the order itself will be judged.
  const store = line.stock ?? Infinity;
  if (line.distribution !== "PICKUP") return pickupSupply({ wanted: quantity, store, warehouse: 0 });
  const byTransfer = line.noStockPickup === "Y";
  const warehouse = line.skuExpressStock;
  if (warehouse === undefined) return byTransfer ? "transfer" : "store";
  return pickupSupply({ wanted: quantity, store, warehouse, byTransfer });
}

/** Only a warehouse that is known to have the goods is promised. */
function transferOf(line: CartLine): { transfer: true } | undefined {
  const promised = supplyOf(line, line.quantity) === "transfer" && Number(line.skuExpressStock) >= line.quantity;
  return promised ? { transfer: true } : undefined;
}
