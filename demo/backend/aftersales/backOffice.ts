/** Claims and exchanges as the host's panel shows them. */
import type { RefundStatus, ReplaceReturnStatus } from "../../../widget/records/aftersales";
import type { PanelRecord, RefundableLine } from "../../panel";
import { phoneOf } from "../customers/session";
import { productOfSku, type World } from "../world";
import { refundBeforeShipment } from "./applications";
import { exchangeSteps } from "./exchanges";
import { claimSteps } from "./life";

/**
 * Pairs each record with the steps it can take at this moment, a map from a step's name to the
 * function that carries it out. The list and the action both come from here, so they agree on what
 * is possible.
 */
const recordsOf = (world: World, now: number) => [
  ...world.exchanges.map((record) => ({ record, kind: "EXCHANGE", steps: exchangeSteps(world, record, now) })),
  ...world.claims.map((record) => ({ record, kind: record.type, steps: claimSteps(world, record, now) })),
];

const trackingCode = "enter a tracking code";
/**
 * A status that is absent here leaves `waitsFor` undefined: the record isn't waiting for the
 * customer.
 */
const customerSteps: Partial<Record<RefundStatus | ReplaceReturnStatus, string>> = {
  WAIT_SEND_WH: trackingCode,
  WAIT_SEND_STORE: trackingCode,
  UNUPLOAD_EXPR: trackingCode,
  BUYER_UNCONFIRMED: "answer the proposal",
};

/** The newest first. */
export const panelRecords = (world: World, now: number): PanelRecord[] =>
  recordsOf(world, now)
    .map(({ record: { id, status, order }, kind, steps }) => ({
      id,
      customer: phoneOf(world, world.orders.find((one) => one.id === order)?.customer),
      status,
      about: `${kind}, order ${order}`,
      waitsFor: customerSteps[status],
      steps: [...steps.keys()],
    }))
    .reverse();

/**
 * The steps are worked out anew, so one that the panel showed earlier but that no longer applies
 * isn't found; nothing changes then, and the result is false.
 */
export function takeRecordStep(world: World, id: string, step: string, now: number): boolean {
  const take = recordsOf(world, now)
    .find(({ record }) => record.id === id)
    ?.steps.get(step);
  take?.();
  return take !== undefined;
}

/** Paid lines that have not left, and deposits that can be had back. */
export const refundableLines = (world: World): RefundableLine[] =>
  world.orders
    .filter(({ payMethod }) => payMethod === "online")
    .reverse()
    .flatMap((order) =>
      order.lines.flatMap((line) => {
        // The customer's own requests are checked by the same function. An order with one gift and
        // one paid line in `WAIT_SHIP` gives a single entry, as the gift has no type and its empty
        // list vanishes in `flatMap`.
        const type = refundBeforeShipment(world, { order, line });
        if (!type) return [];
        return {
          customer: phoneOf(world, order.customer),
          name: productOfSku(world, line.sku)?.name ?? "",
          deposit: type === "REFUND_DEPOSIT",
          orderId: order.id,
          detailId: line.id,
          productId: line.sku,
        };
      }),
    );
