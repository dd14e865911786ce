/** What a card offers, decided on the codes of its order. */
import { isDelivered } from "../../shop/orders/openOrder";
import { isBought, type Order } from "../../shop/orders/order";

export type CardButton =
  | "pay"
  /** Of a pre-sale whose deposit is paid. */
  | "payBalance"
  | "cancelUnpaid"
  | "buyAgain"
  | "review"
  | "voucher"
  | "delete"
  /** Unfolds "delete". */
  | "more"
  | "cancelLine"
  | "seeCancellation"
  | "cancelWhole";

/**
 * Gives a list of one or none, so that a button under a condition can be spread into a longer list
 * without leaving a gap.
 */
const when = (holds: boolean, button: CardButton): CardButton[] => (holds ? [button] : []);

/** In their order. Nothing: the card has no foot at all, not even its totals. */
export function cardButtons(order: Order): CardButton[] | undefined {
  const { status, distribution, payMethod, details } = order;
  const delivered = isDelivered(distribution);
  // From here on an order that is not delivered is a "PICKUP" one. Any other way, such as "DRONE"
  // in the tests, has no foot whatever its status.
  if (!delivered && distribution !== "PICKUP") return undefined;

  // The first line stands for the order.
  const sign = details[0]?.sign;
  // `showPickup` alone is not enough: a delivered order gets no voucher even when it is set.
  const hasVoucher = !delivered && order.showPickup;
  const voucher = when(hasVoucher, "voucher");
  // For orders paid online only. Cash orders waiting for shipment get "cancelLine" instead, so the
  // two never meet.
  const cancelWhole = when(payMethod === "online" && sign === "DEFAULT", "cancelWhole");
  // Gifts alone give an empty list, not `undefined`, so the foot stays. An order without lines
  // counts the same, as `some` is false on an empty list.
  const unlessAllGifts = (...buttons: CardButton[]) => (details.some(isBought) ? buttons : []);

  switch (status) {
    case "UNPAID":
      return ["pay", "cancelUnpaid"];
    case "WAIT_REST_PAY":
      return ["payBalance"];
    case "WAIT_SHIP":
      return unlessAllGifts(
        "buyAgain",
        ...when(payMethod === "cash" && sign === "DEFAULT", "cancelLine"),
        ...when(payMethod === "cash" && sign === "REFUND", "seeCancellation"),
        ...cancelWhole,
      );
    case "SHIPPED":
      return ["buyAgain"];
    case "WAIT_PICK":
      return ["buyAgain", ...voucher, ...cancelWhole];
    case "FINISHED":
      // A missing `isCommented` offers no review. With a voucher, "more" takes the place of
      // "delete", which keeps the row at four buttons: "buyAgain review voucher more".
      return [
        "buyAgain",
        ...when(order.supportComment !== "N" && order.isCommented === "N", "review"),
        ...voucher,
        hasVoucher ? "more" : "delete",
      ];
    case "CANCELLED":
      return unlessAllGifts("buyAgain", "delete");
    case "REST_PAY_CANCELLED":
      // The same status has buttons for a delivered order and no foot for one that is picked up.
      return delivered ? unlessAllGifts("buyAgain", "delete") : undefined;
    case "CLOSED":
      return ["buyAgain", ...voucher, "delete"];
    default:
      return undefined;
  }
}

/**
 * Decides whether the card is shown as urgent. The two pre-sale statuses count for delivered
 * orders only, the other two whatever the way.
 */
export function waitsForCustomer({ status, distribution }: Order): boolean {
  if (status === "WAIT_DEPOSIT_PAY" || status === "WAIT_REST_PAY") return isDelivered(distribution);
  return status === "UNPAID" || status === "WAIT_PICK";
}
