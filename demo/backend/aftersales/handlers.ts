/** The records of after-sales: finding and reading them, and what the customer does with one that is under way. */
import { answer, type Call, forCustomer, type Handler, type Handlers, refuse } from "../call";
import { orderOf, unknownPlacedOrder } from "../orders/handlers";
import { pageOf } from "../orders/paging";
import type { Sent } from "../sent";
import type { Customer } from "../world";
import { customersLine, objected, withLine } from "./applications";
import { beforeShipment, type Claim, claimsOn, type Exchange, type OrderedLine, type Tracking } from "./claim";
import { exchangeDetail, moveExchange } from "./exchanges";
import { move } from "./life";
import { listItem, refundDetail, summary, wholeDetail } from "./records";
import { termsOf, texts } from "./terms";

/**
 * The customer is required here: forCustomer calls the inner function only with one, so the
 * helpers below needn't check.
 */
type Asking = Call & { customer: Customer };

/**
 * The answer is the same for an id that doesn't exist and for a record of another customer.
 */
const unknownRecord = (): Response => refuse("OD_REFUND_NOT_FOUND", "Заявка не найдена.");
const tooLate = (): Response => refuse("OD_STATUS_ERROR", "Статус заявки изменился: это действие уже недоступно.");

/** A claim on a whole order stands with its first line. */
const claimsOf = ({ world, customer }: Asking) =>
  world.claims.flatMap((claim) => {
    // Ownership is settled by the line, so a claim whose line isn't found for this customer drops
    // out. Looking at the first line only also lists a whole order's claim once, however many
    // lines it has.
    const ordered = customersLine(world, customer, claim.lines[0]);
    return ordered ? [{ claim, ordered }] : [];
  });

/** The record is named in the path, or by this field of the body. */
const withClaim = (serve: (claim: Claim, ordered: OrderedLine, call: Call) => Response, field = ""): Handler =>
  forCustomer((call) => {
    const id = field ? call.body.text(field) : call.args[0];
    const found = claimsOf(call).find(({ claim }) => claim.id === id);
    return found ? serve(found.claim, found.ordered, call) : unknownRecord();
  });

const withExchange = (serve: (exchange: Exchange, call: Call) => Response, field = ""): Handler =>
  forCustomer((call) => {
    const { world, customer } = call;
    const id = field ? call.body.text(field) : call.args[0];
    // An exchange carries no customer either; it is theirs if its line is.
    const exchange = world.exchanges.find((one) => one.id === id && customersLine(world, customer, one.line));
    return exchange ? serve(exchange, call) : unknownRecord();
  });

/**
 * An empty filter lets everything through. The query knows two kinds only, so both cancellations
 * before shipment and REFUND_SHIPPED are found under REFUND.
 */
function fits({ type, status }: Claim, query: Sent): boolean {
  const kind = type === "REFUND_RETURN" ? "RETURN" : "REFUND";
  return ["", kind].includes(query.text("refundType")) && ["", status].includes(query.text("refundStatus"));
}

/** A refund until the back office has looked at it, a return until the goods are sent. */
const canWithdraw = ({ type, status, reviewed }: Claim): boolean =>
  type === "REFUND_SHIPPED"
    ? status === "REFUND_UNAPPROVED" && !reviewed
    : ["RETURN_UNAPPROVED", "WAIT_SEND_WH", "WAIT_SEND_STORE", "WAIT_RETURN_STORE"].includes(status);

const trackingOf = (body: Sent): Tracking => ({
  carrier: body.text("logisticsCompanies"),
  number: body.text("logisticsNumber"),
});

const sendReturn = withClaim((claim, _, { body }) => {
  // WAIT_RETURN_STORE is left out: those goods are brought to the store by hand and have no
  // tracking.
  if (claim.status !== "WAIT_SEND_WH" && claim.status !== "WAIT_SEND_STORE") return tooLate();
  claim.tracking = trackingOf(body);
  // Moving without a deadline drops the one for sending. If it stayed, the claim would be closed
  // as out of time with the parcel already on its way.
  move(claim, "WAIT_CONFIRM");
  return answer([]);
}, "code");

const sendExchange = withExchange((exchange, { world, body }) => {
  if (exchange.status !== "UNUPLOAD_EXPR") return tooLate();
  exchange.tracking = trackingOf(body);
  // moveExchange rather than a plain change of status, so that the new order goes to WAIT_CONFIRM
  // too.
  moveExchange(world, exchange, "UNCONFIRM_RCV");
  return answer([]);
}, "code");

export const afterSalesHandlers: Handlers = {
  seeAfterSalesCondition: forCustomer(({ world, customer, args: [orderId, sku] }) => {
    // A gift can share its sku with a line that was bought, so gifts are passed over.
    const line = orderOf(world, customer, orderId)?.lines.find((one) => one.sku === sku && !one.gift);
    return line ? answer([summary(world, line)]) : unknownPlacedOrder();
  }),

  seeChargebackInfoList: forCustomer((call) => {
    // Reversed before paging, so that page one starts with the claim stored last. The filter has
    // made a new array, and world.claims keeps its order.
    const found = claimsOf(call)
      .filter(({ claim }) => fits(claim, call.body))
      .reverse();
    return pageOf(found, call.args, ({ claim, ordered }) => listItem(call.world, claim, ordered));
  }),

  seeChargebackDetail: withClaim((claim, ordered, { world }) => answer([refundDetail(world, claim, ordered)])),
  wholeRefundDetail: withClaim((claim, { order }, { world }) => answer([wholeDetail(world, claim, order)])),

  seeRefund: withLine(({ line }, { world }) => {
    // A line can have several cancellations, for example one refused and another filed after it;
    // the last one stands for the line.
    const claim = claimsOn(world, line).findLast(beforeShipment);
    return claim ? answer([{ id: claim.id }]) : unknownRecord();
  }),

  queryForWholeRefundId: forCustomer((call) => {
    // The path names an order here, not a claim. Claims on single lines lack `whole` and are
    // skipped even if they cover the order between them.
    const found = claimsOf(call).findLast(({ claim }) => claim.whole && claim.order === call.args[0]);
    if (found) return answer([{ wholeRefundId: found.claim.id }]);
    return refuse(
      "OD_REFUND_NOT_FOUND",
      "Заказ не отменен целиком. Заявки по отдельным товарам – в разделе «Возвраты».",
    );
  }),

  cancelRequestRefund: withClaim((claim) => {
    // Checked before the move, because a closed claim stops counting and gives its pieces and
    // money back to the line.
    if (!canWithdraw(claim)) return tooLate();
    move(claim, "CLOSED");
    return answer([]);
  }),

  // A plain function, since both handlers it chooses from check the customer themselves. A call
  // without a customer skips the objection and gets its refusal there. Any codeType but "RP" is
  // taken as a return.
  uploadLogisticsInfo: (call) => {
    const { carrier, number } = trackingOf(call.body);
    if (call.customer && !(carrier && number)) return objected("Укажите перевозчика и код отслеживания.");
    return (call.body.text("codeType") === "RP" ? sendExchange : sendReturn)(call);
  },

  submitInformationConsultation: withClaim((claim, ordered, { world, body }) => {
    if (claim.status !== "BUYER_UNCONFIRMED") return tooLate();
    // The new terms are checked against the claim's own type, with the claim passed along. A
    // string is an objection; it is returned before anything on the claim has changed.
    const terms = termsOf(world, body, claim.type, ordered, claim);
    if (typeof terms === "string") return objected(terms);
    // Worked out before Object.assign replaces the photos: only paths that the claim already has
    // are kept, and new ones follow them.
    const kept = texts(body.list("oldPaths")).filter((path) => claim.photos.includes(path));
    Object.assign(claim, terms, { photos: [...kept, ...texts(body.list("newPaths"))] });
    // The review was of the old terms. Without this the `review` step would stay closed for the
    // new ones.
    delete claim.reviewed;
    move(claim, "REFUND_UNAPPROVED");
    return answer([]);
  }, "refundId"),

  querySwapOrderDetailsByReplaceId: withExchange((exchange, { world }) => {
    const detail = exchangeDetail(world, exchange);
    return detail ? answer(detail) : unknownRecord();
  }),

  cannelReplaceApplication: withExchange((exchange, { world }) => {
    // After INBOUND the stock has been changed and the new order goes its own way, so the exchange
    // can't be cancelled any more.
    if (exchange.status !== "UNUPLOAD_EXPR" && exchange.status !== "UNCONFIRM_RCV") return tooLate();
    moveExchange(world, exchange, "CANCELLED");
    return answer([]);
  }),
};
