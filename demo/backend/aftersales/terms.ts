/** What an application or an answer asks for, held against what is left of the line. */
import type { RefundType } from "../../../widget/records/aftersales";
import type { Sent } from "../sent";
import { kopecks, roubles, type World } from "../world";
import { balanceOf } from "./balance";
import { type Claim, deliveredPieces, lastPrice, mostCompensation, type OrderedLine, unitPrice } from "./claim";
import { reasonOf } from "./reasons";

/** What is wrong, in words for the customer. */
export type Objection = string;

/**
 * Entries whose text is empty are dropped, so the result may be shorter than the list.
 */
export const texts = (list: Sent[]): string[] => list.map((item) => item.asText()).filter(Boolean);

type Grounds = Pick<Claim, "reason" | "text" | "compensation">;

/**
 * A string result is a refusal and an object is a success; termsOf tells them apart with typeof.
 */
export function groundsOf(body: Sent, type: RefundType, { line }: OrderedLine): Grounds | Objection {
  const reason = reasonOf({ type, reason: body.text("refundReason") });
  if (!reason) return "Пожалуйста, выберите причину возврата.";
  // A sum sent along with a reason that doesn't allow compensation is ignored, not refused. NaN
  // counts as 0.
  const compensation = reason.relatedcomp === "Y" ? kopecks(body.number("compensateMoney") || 0) : 0;
  const most = mostCompensation(line);
  if (compensation < 0 || compensation > most) return `Компенсация не может быть больше ${roubles(most)} руб.`;
  return { reason: reason.value, text: body.text("refundDesc"), compensation };
}

type Terms = Grounds & Pick<Claim, "quantity" | "amount" | "freight">;

/** For goods that have been shipped. `answered` is the claim whose terms these are to become. */
export function termsOf(
  world: World,
  body: Sent,
  type: RefundType,
  ordered: OrderedLine,
  answered?: Claim,
): Terms | Objection {
  const grounds = groundsOf(body, type, ordered);
  if (typeof grounds === "string") return grounds;
  const { order, line } = ordered;
  const { piecesLeft, moneyLeft, freightLeft } = balanceOf(world, ordered, answered);

  const returning = type === "REFUND_RETURN";
  const quantity = returning ? body.number("returnQuantity") : 0;
  // Written as a negation so that NaN is refused too. A plain refund skips this check, its
  // quantity being 0.
  if (returning && !(Number.isInteger(quantity) && quantity >= 1 && quantity <= piecesLeft)) {
    return "Такое количество товаров вернуть нельзя.";
  }
  // The last piece has a price of its own. It counts only when this return takes all pieces left
  // and the whole line has been delivered: three such pieces are worth two unit prices and one
  // last price.
  const withLast = quantity === piecesLeft && deliveredPieces(ordered) === line.quantity;
  const worth = (quantity - 1) * unitPrice(line) + (withLast ? lastPrice(line) : unitPrice(line));
  // A plain refund is bounded by the money left alone, a return also by the worth of its pieces.
  const most = Math.max(0, returning ? Math.min(worth, moneyLeft) : moneyLeft);

  // Freight comes back whole or not at all: some must be left and the reason must allow it.
  const freight = freightLeft && reasonOf({ type, ...grounds })?.freightFlag === "Y" ? order.price.freight : 0;
  // The customer's sum includes freight, which is kept apart: 1050.00 roubles with 300.00 of
  // freight leaves an amount of 75,000 kopecks.
  const amount = kopecks(body.number("refundAmount")) - freight;
  if (amount > most) return `Сумма возврата не может быть больше ${roubles(most + freight)} руб.`;
  // NaN passes the comparison above and is caught here. A return may ask for nothing, a plain
  // refund may not.
  if (!(amount >= 0) || (!returning && amount + freight === 0)) return "Сумма возврата указана неверно.";
  return { ...grounds, quantity, amount, freight };
}
