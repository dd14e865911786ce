/** Filing a claim: what a line or an order may still get, the reasons, and the five applications. */
import type { CashRefundDetails, RefundType } from "../../../widget/records/aftersales";
import { answer, type Call, forCustomer, type Handler, type Handlers, refuse } from "../call";
import { orderOf, unknownPlacedOrder } from "../orders/handlers";
import { canSendBack, lineStatus } from "../orders/lines";
import type { Sent } from "../sent";
import { type Customer, newId, type Order, roubles, type World } from "../world";
import { balanceOf, freightLeft, remainingLines } from "./balance";
import { beforeShipment, type Claim, claimsOn, counts, isOpen, lineOf, type OrderedLine } from "./claim";
import { reasons } from "./reasons";
import { refundInfo, wholeLines } from "./records";
import { groundsOf, type Objection, termsOf, texts } from "./terms";

export const objected = (objection: Objection): Response => refuse("OD_REFUND_ERROR", objection);

const stillOpen = "По этому товару уже есть незавершенная заявка.";

/**
 * A line of another customer gives undefined just like an unknown id, so the reply doesn't reveal
 * that it exists.
 */
export function customersLine(world: World, customer: Customer, id: string | undefined): OrderedLine | undefined {
  const ordered = lineOf(world, id);
  return ordered?.order.customer === customer.id ? ordered : undefined;
}

/** For an endpoint that names a line of the customer, in its path or in its body. */
export const withLine = (serve: (ordered: OrderedLine, call: Call) => Response): Handler =>
  forCustomer((call) => {
    // An id in the path wins; `detailId` in the body is read only when the path has none.
    const ordered = customersLine(call.world, call.customer, call.args[0] ?? call.body.text("detailId"));
    return ordered ? serve(ordered, call) : unknownPlacedOrder();
  });

/**
 * The picked fields must be given. Any other field of a claim may be given too and then replaces
 * the default, because `newClaim` spreads the filing last.
 */
type Filing = Pick<Claim, "type" | "order" | "lines" | "amount" | "reason" | "text"> & Partial<Claim>;

/** A claim as it is when the customer has just sent it. */
export const newClaim = (id: string, filing: Filing, filedAt: number): Claim => ({
  id,
  status: filing.type === "REFUND_RETURN" ? "RETURN_UNAPPROVED" : "REFUND_UNAPPROVED",
  quantity: 0,
  freight: 0,
  compensation: 0,
  photos: [],
  filedAt,
  ...filing,
});

/**
 * Takes effect at once: balances and remaining lines are worked out from `world.claims`, so every
 * check and every sum has to be finished before this call.
 */
function file({ world, now }: Call, filing: Filing): string {
  const claim = newClaim(newId(world), filing, now);
  world.claims.push(claim);
  return claim.id;
}

/**
 * Any method other than `POSTAL_TRANSFER` becomes a bank transfer, and a passport date of 0
 * becomes an empty string.
 */
const payeeOf = (body: Sent): CashRefundDetails => ({
  refundMethod: body.text("refundMethod") === "POSTAL_TRANSFER" ? "POSTAL_TRANSFER" : "BANK_TRANSFER",
  bank: body.text("bank"),
  bankAccount: body.text("bankAccount"),
  identificationCode: body.text("identificationCode"),
  correspondingAccount: body.text("correspondingAccount"),
  seriesNo: body.text("seriesNo"),
  passportNumber: body.text("passportNumber"),
  passportPlace: body.text("passportPlace"),
  passportDate: body.number("passportDate") || "",
  residentialAddress: body.text("residentialAddress"),
  lastName: body.text("lastName"),
  firstName: body.text("firstName"),
  middleName: body.text("middleName"),
  contactPhone: body.text("contactPhone"),
  email: body.text("email"),
});

/**
 * The checks go from the line's state to its running claims and exchanges, and only then to what
 * the customer sent. `termsOf` gives either the terms or a string, which is the objection to show.
 */
const afterShipment = (type: "REFUND_RETURN" | "REFUND_SHIPPED"): Handler =>
  withLine((ordered, call) => {
    const { world, body, now } = call;
    const { order, line } = ordered;
    if (!canSendBack(order, line, now)) return objected("Для этого товара сейчас нельзя оформить возврат.");
    if (balanceOf(world, ordered).open > 0) return objected(stillOpen);
    const terms = termsOf(world, body, type, ordered);
    if (typeof terms === "string") return objected(terms);
    // The terms are spread first, so the type, order and line set here can't be replaced by them.
    // Payment details are kept only for a cash order, and a way back only when goods are returned.
    const refundId = file(call, {
      ...terms,
      type,
      order: order.id,
      lines: [line.id],
      photos: texts(body.list("paths")),
      ...(order.payMethod === "cash" && { payee: payeeOf(body) }),
      ...(type === "REFUND_RETURN" && { back: { way: "EXPR_WAREHOUSE", store: "" } }),
    });
    return answer([{ refundId }]);
  });

/** Which refund a line can get while it has not left. */
export function refundBeforeShipment(world: World, { order, line }: OrderedLine): RefundType | undefined {
  // `remainingLines` leaves out gifts and lines that already have a counting claim from before
  // shipment, so neither gets a refund here, nor does any line of a replacement order.
  if (order.replacementFor || !remainingLines(world, order).includes(line)) return undefined;
  const status = lineStatus(order, line);
  if (status === "REST_PAY_CANCELLED") return "REFUND_DEPOSIT";
  return status === "WAIT_SHIP" || status === "WAIT_PICK" ? "REFUND_UNSHIPPED" : undefined;
}

/** What the customer has paid, or would have to at the door, less the refunds of single lines. */
function restOf(world: World, order: Order): Pick<Claim, "amount" | "freight"> {
  // With lines paid at 500 and 300 and a delivery fee of 200, a refund of the first line leaves an
  // amount of 300 and a freight of 200. Once a counting claim includes the fee, the freight is 0.
  const amount = remainingLines(world, order).reduce((sum, { paid }) => sum + paid, 0);
  return { amount, freight: freightLeft(world, order) ? order.price.freight : 0 };
}

/** The amount is the store's own, whatever was sent. */
function dueBeforeShipment(world: World, type: RefundType, { order, line }: OrderedLine) {
  if (type === "REFUND_DEPOSIT") return { amount: order.price.deposit };
  // Counted before the new claim is filed, so the line itself is still among them. In an online
  // order with lines of 500 and 300 and a fee of 200, cancelling the first gives 500 without
  // freight; the second is then the last and gives 300 plus the fee of 200.
  const last = remainingLines(world, order).length === 1;
  return last || order.payMethod === "cash" ? restOf(world, order) : { amount: line.paid };
}

const unshipped = (type: "REFUND_UNSHIPPED" | "REFUND_DEPOSIT"): Handler =>
  withLine((ordered, call) => {
    const { world, body } = call;
    const { order, line } = ordered;
    // Asked before the line's status, so that the customer reads about the running claim and not
    // the general refusal below.
    if (claimsOn(world, line).some(isOpen)) return objected(stillOpen);
    // Comparing with the endpoint's own type keeps a deposit from being claimed as an ordinary
    // refund, and the other way round.
    if (refundBeforeShipment(world, ordered) !== type) return objected("Этот товар уже нельзя отменить.");
    const grounds = groundsOf(body, type, ordered);
    if (typeof grounds === "string") return objected(grounds);
    const due = dueBeforeShipment(world, type, ordered);
    // `due` follows the grounds in the spread, so its amount wins. Without a freight in it,
    // `newClaim` puts 0.
    return answer([{ refundId: file(call, { ...grounds, ...due, type, order: order.id, lines: [line.id] }) }]);
  });

/** All that no refund of its own has taken out of the order, the gifts too. */
const linesToCancel = (world: World, { lines }: Order) =>
  lines.filter((line) => !claimsOn(world, line).filter(beforeShipment).some(counts));

/**
 * The reasons depend on the type alone, but the line must still belong to the customer.
 */
const reasonsFor = (type: RefundType): Handler => withLine(() => answer(reasons[type]));

export const applicationHandlers: Handlers = {
  seeCommodityAndOrderDetail: withLine((ordered, { world }) => answer([refundInfo(world, ordered)])),

  refundReason: reasonsFor("REFUND_RETURN"),
  salesReturnReason: reasonsFor("REFUND_SHIPPED"),
  acquireRefundReason: reasonsFor("REFUND_UNSHIPPED"),

  shippingRefunds: afterShipment("REFUND_RETURN"),
  refunds: afterShipment("REFUND_SHIPPED"),
  refundNotDeliver: unshipped("REFUND_UNSHIPPED"),
  refundDeposit: unshipped("REFUND_DEPOSIT"),

  seeWholeRefundInfo: forCustomer(({ world, customer, args }) => {
    const order = orderOf(world, customer, args[0]);
    if (!order) return unknownPlacedOrder();
    // Uses the same `restOf` and `linesToCancel` as `wholeRefund`, so the sum and lines shown are
    // those that would be filed if nothing changes in between.
    const { amount, freight } = restOf(world, order);
    const orderInfo = wholeLines(world, linesToCancel(world, order));
    return answer([{ orderDate: order.placedAt, refundMoney: roubles(amount + freight), orderInfo }]);
  }),

  wholeRefund: forCustomer((call) => {
    const { world, customer, body } = call;
    const order = orderOf(world, customer, body.text("orderId"));
    if (!order) return unknownPlacedOrder();
    // The first remaining line stands for the whole order when the grounds are checked. If only
    // gifts are left there is none, and the request is refused.
    const [line] = remainingLines(world, order);
    if (!line) return objected("Заявка на отмену этого заказа уже подана.");
    if (!["WAIT_SHIP", "WAIT_PICK"].includes(order.status)) return objected("Этот заказ уже нельзя отменить.");
    const type = "REFUND_UNSHIPPED";
    const grounds = groundsOf(body, type, { order, line });
    if (typeof grounds === "string") return objected(grounds);
    // Gifts are cancelled along with the rest, though `restOf` leaves them out of the amount.
    const lines = linesToCancel(world, order).map(({ id }) => id);
    const wholeRefundId = file(call, {
      ...grounds,
      ...restOf(world, order),
      type,
      whole: true,
      order: order.id,
      lines,
    });
    return answer([{ wholeRefundId }]);
  }),
};
