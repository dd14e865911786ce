import { loadOrder } from "../../orders/details/facts";

/** Whether a refund before shipment is filed on the line; nothing when its order could not be read. */
export async function hasRefund(orderId: string, detailId: string): Promise<boolean | undefined> {
  const order = await loadOrder(orderId);
  return order?.details.some((line) => line.detailId === detailId && ["REFUND", "REFUNDAF"].includes(line.sign));
}
