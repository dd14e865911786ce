/** The ways into after-sales that stand under a line of an order. */
import { isBought, type Line } from "../order";

export type DetailsKind = "delivery" | "pickup";
export type LineEntry = "apply" | "records" | "refund" | "wholeCancellation";

const when = (holds: boolean, entry: LineEntry): LineEntry[] => (holds ? [entry] : []);

/** In their order. */
export function lineEntries(line: Line, payMethod: string, kind: DetailsKind): LineEntry[] {
  if (!isBought(line)) return [];
  const { status, sign } = line;
  const online = payMethod === "online";
  const pickup = kind === "pickup";

  // Who pays at the door has not paid for a parcel that is still on its way.
  const returnable = status === "FINISHED" || (status === "SHIPPED" && (online || pickup));
  const apply = when(returnable && line.isClosedAfterSale === "N", "apply");

  const hasLeft = status === "SHIPPED" || status === "FINISHED" || status === "CLOSED";
  const records = when(hasLeft && (sign === "AFTERSALE" || sign === "REFUNDAF"), "records");

  const whole = online && (pickup ? status !== "UNPAID" : status === "CLOSED" || status === "WAIT_SHIP");
  const refund = when(sign === "REFUND" || sign === "REFUNDAF", whole ? "wholeCancellation" : "refund");

  return pickup ? [...refund, ...records, ...apply] : [...records, ...refund, ...apply];
}
