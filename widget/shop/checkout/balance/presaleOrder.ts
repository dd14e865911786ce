/** What the screens of a balance say of one pre-sale order. */
import type { TempOrder, TempSubOrder } from "../../../records/checkout";
import { formatDate } from "../../../script/formats";
import { partOf } from "../tempOrders/readOrders";

/**
 * Merges the pre-sale orders of one temporary order into one, with all goods and the whole price. Pick-up and same-day
 * orders are shown this way.
 */
export function wholeOf(order: TempOrder): TempSubOrder {
  if (order.orders.length === 1) return partOf(order);
  return { ...partOf(order), price: order.price, products: order.orders.flatMap(({ products }) => products) };
}

/** A number that was stored with its dialling code doesn't get it again. */
export function withCode(code: string | undefined, number: string | undefined): string {
  return !number || number.startsWith("+") ? (number ?? "") : `${code ?? ""}-${number}`;
}

export interface ShippingTexts {
  estimate: string;
  start_delivery: string;
  completion_of_payment: string;
  day_begins_shipment: string;
}

/** The shipping promise as [text before, time, text after]; empty when there is none. */
export function shippingPromise({ presaleActivityCommon: promise }: TempSubOrder, t: ShippingTexts): string[] {
  switch (promise?.timeType) {
    case "FIXED_TIME":
      return [t.estimate, formatDate(promise.beginDeliveryTime, "YYYY/MM/DD"), t.start_delivery];
    case "RELATIVE_TIME":
      return [t.completion_of_payment, String(promise.afterPayDay ?? ""), t.day_begins_shipment];
    default:
      return [];
  }
}
