/** Why money is asked back. Each list holds every combination of the two flags. */
import type { AfterSalesReason, RefundType } from "../../../widget/records/aftersales";
import { flag } from "../world";

/**
 * The flags are given by name and in any order; one that isn't named is sent as "N".
 */
const reason = (value: string, meaning: string, ...brings: ("compensation" | "freight")[]): AfterSalesReason => ({
  value,
  meaning,
  relatedcomp: flag(brings.includes("compensation")),
  freightFlag: flag(brings.includes("freight")),
});

/**
 * Both kinds of claim before shipment share this one array, so a change here shows in both.
 */
const beforeShipment = [
  reason("CHANGED_MIND", "Заказ больше не нужен"),
  reason("SLOW_DELIVERY", "Слишком долгий срок доставки", "freight"),
  reason("PRICE_DROP", "Цена на товар снизилась", "compensation"),
  reason("OUT_OF_STOCK", "Товара не оказалось в наличии", "compensation", "freight"),
];

/**
 * A reason is valid only within its own type: DEFECT can't be given for a parcel that never came,
 * nor NOT_ARRIVED for a return.
 */
export const reasons: Record<RefundType, AfterSalesReason[]> = {
  REFUND_RETURN: [
    reason("WRONG_SIZE", "Не подошел размер"),
    reason("WRONG_GOODS", "Привезли другой товар", "freight"),
    reason("NOT_AS_DESCRIBED", "Товар не соответствует описанию", "compensation"),
    reason("DEFECT", "Товар с браком", "compensation", "freight"),
  ],
  REFUND_SHIPPED: [
    reason("NOT_ACCEPTED", "Отказ от посылки при получении"),
    reason("NOT_ARRIVED", "Посылка не пришла", "freight"),
    reason("INCOMPLETE", "В посылке не хватает товара", "compensation"),
    reason("DAMAGED", "Посылка повреждена при доставке", "compensation", "freight"),
  ],
  REFUND_UNSHIPPED: beforeShipment,
  REFUND_DEPOSIT: beforeShipment,
};

/**
 * Undefined for a value that the type's list doesn't have, even if another list does. The records
 * then fall back to an empty meaning and "N".
 */
export const reasonOf = ({ type, reason }: { type: RefundType; reason: string }): AfterSalesReason | undefined =>
  reasons[type].find(({ value }) => value === reason);
