/** The customer's placed orders: list, search and bin, one order, and what the customer does with it. */
import { answer, type Call, forCustomer, type Handler, type Handlers, refuse } from "../call";
import type { Sent } from "../sent";
import { type Customer, newId, type Order, productOfSku, type World } from "../world";
import { cancel } from "./life";
import { pageOf } from "./paging";
import { orderRecord, parcelRecords } from "./record";
import { reviewLines } from "./reviewing";

const threeMonths = 91 * 24 * 60 * 60_000;

export const orderOf = (world: World, customer: Customer, id: string | undefined): Order | undefined =>
  world.orders.find((order) => order.id === id && order.customer === customer.id);

export const unknownPlacedOrder = (): Response => refuse("OD_ORDER_NOT_FOUND", "Заказ не найден.");

const yearOf = ({ placedAt }: Order): number => new Date(placedAt).getFullYear();

function inPeriod(order: Order, query: Sent, now: number): boolean {
  if (query.text("timeZone") === "YEAR") return yearOf(order) === query.number("yearNumber");
  return order.placedAt > now - threeMonths * (query.text("timeZone") === "SIX_MONTH" ? 2 : 1);
}

/** By its number, or by a part of the name of something in it. */
const mentions = (world: World, order: Order, words: string): boolean =>
  order.id.includes(words) ||
  order.lines.some(({ sku }) => productOfSku(world, sku)?.name.toLowerCase().includes(words));

/** The newest first, page by page. */
const search = (where: "list" | "bin"): Handler =>
  forCustomer(({ world, now, customer, args, body }) => {
    const words = body.text("orderId").trim().toLowerCase();
    const found = world.orders
      .filter((order) => order.customer === customer.id && !order.replacementFor)
      .filter((order) => (order.binnedAt ? "bin" : "list") === where)
      // An order that is asked for by its whole number is found whatever its age.
      .filter((order) => order.id === words || (inPeriod(order, body, now) && mentions(world, order, words)))
      .filter(({ payMethod }) => ["", payMethod].includes(body.text("payMethod")))
      .filter(({ status }) => ["", status].includes(body.text("status")))
      .sort((one, other) => other.placedAt - one.placedAt);
    return pageOf(found, args, (order) => orderRecord(world, order, now));
  });

/** For an endpoint whose path begins with an order of the customer. */
const withOrder = (serve: (order: Order, call: Call) => Response): Handler =>
  forCustomer((call) => {
    const order = orderOf(call.world, call.customer, call.args[0]);
    return order ? serve(order, call) : unknownPlacedOrder();
  });

const isOver = ({ status }: Order) => ["FINISHED", "CANCELLED", "REST_PAY_CANCELLED", "CLOSED"].includes(status);

const list = search("list");

export const orderHandlers: Handlers = {
  /** All orders are asked for with an empty record, not with an empty body. */
  queryForUserOrders: (call) => (call.body.isRecord() ? list(call) : new Response(null, { status: 400 })),
  searchOrderInfoThreeMonths: list,
  searchOrderInfoOfTheThreeMonths: list,
  orderRecycle: search("bin"),

  acquireBeforeYear: forCustomer(({ world, customer }) => {
    const years = world.orders.filter((order) => order.customer === customer.id).map(yearOf);
    return answer([...new Set(years)].sort());
  }),

  queryOneOrderDetails: withOrder((order, { world, now }) => answer([orderRecord(world, order, now)])),
  queryConsignmentLinkInfo: withOrder((order) => answer(parcelRecords(order))),

  /** An order that was placed with others is paid under a batch of its own. */
  judgeValue: withOrder((order, { world }) => {
    if (!world.orders.some((other) => other !== order && other.batch === order.batch)) return answer([{ newId: null }]);
    order.batch = newId(world);
    return answer([{ newId: order.batch }]);
  }),

  addCommodityEvaluate: reviewLines,

  cannelOrder: withOrder((order, { world }) => {
    if (order.status !== "UNPAID") return refuse("OD_STATUS_ERROR", "Этот заказ уже оплачен или отменен.");
    cancel(world, order);
    return answer([]);
  }),

  delOrderRecord: withOrder((order, { now }) => {
    if (!isOver(order)) return refuse("OD_STATUS_ERROR", "Заказ, который еще выполняется, нельзя удалить.");
    order.binnedAt = now;
    return answer([]);
  }),

  reductionOrder: withOrder((order) => {
    delete order.binnedAt;
    return answer([]);
  }),

  deleteOrder: withOrder((order, { world }) => {
    if (!order.binnedAt) return refuse("OD_STATUS_ERROR", "Этого заказа нет среди удаленных.");
    world.orders = world.orders.filter((other) => other !== order);
    return answer([]);
  }),
};
