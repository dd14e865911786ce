/** An exchange: the goods that go back, and the order that brings others. None can be applied for in this edition. */
import type { ExchangeDetail, ReplaceReturnStatus } from "../../../widget/records/aftersales";
import type { OrderStatus } from "../../../widget/records/orders";
import { homeRecord } from "../checkout/record";
import type { Due } from "../clock";
import { openSteps, takeStep } from "../orders/steps";
import type { World } from "../world";
import { type Exchange, lineOf, replacementOf } from "./claim";
import { restock } from "./life";
import { goodsRecord } from "./records";
import { returnWarehouse, warehouseRegion } from "./returnPlaces";

/**
 * As a full Record it has to name an order status for each exchange status. INBOUND gives
 * WAIT_SHIP, and from there the new order moves by its own steps; the three early endings all
 * close it.
 */
const replacementStatus: Record<ReplaceReturnStatus, OrderStatus> = {
  UNUPLOAD_EXPR: "WAIT_BACK",
  UNCONFIRM_RCV: "WAIT_CONFIRM",
  INBOUND: "WAIT_SHIP",
  CANCELLED: "CLOSED",
  CLOSED: "CLOSED",
  TIME_CLOSED: "CLOSED",
};

/** Until the goods are back, the new order follows them. */
export function moveExchange(world: World, exchange: Exchange, status: ReplaceReturnStatus): void {
  // The status is written straight to the exchange and then to the new order, so callers check
  // beforehand that the change is allowed.
  exchange.status = status;
  // A deadline left over from the earlier status would still be listed by exchangeDeadlines and
  // would close an exchange that has moved on.
  delete exchange.dueAt;
  const replacement = replacementOf(world, exchange);
  if (replacement) replacement.status = replacementStatus[status];
}

/**
 * One piece is swapped, so the count is 1 both ways: with 4 of the old sku and 2 of the new in the
 * warehouse, 5 and 1 remain.
 */
function receive(world: World, exchange: Exchange): void {
  const back = lineOf(world, exchange.line)?.line;
  if (back) restock(world, back.sku, 1);
  for (const { sku } of replacementOf(world, exchange)?.lines ?? []) restock(world, sku, -1);
  moveExchange(world, exchange, "INBOUND");
}

/** The steps that are open to an exchange now, by name. */
export function exchangeSteps(world: World, exchange: Exchange, now: number): Map<string, () => void> {
  // While the parcel is under way the goods can only be received. In other statuses the steps are
  // those of the new order, and there are none if that order is gone.
  if (exchange.status === "UNCONFIRM_RCV") return new Map([["receive", () => receive(world, exchange)]]);
  const order = replacementOf(world, exchange);
  if (!order) return new Map();
  // The order's own "receive" is shown as "deliver", since "receive" here means that the returned
  // goods have arrived. takeStep still gets the order's own name for it.
  return new Map(
    openSteps(order).map((step) => [step === "receive" ? "deliver" : step, () => takeStep(world, order, step, now)]),
  );
}

/**
 * Running out of time goes through moveExchange, so the new order is closed together with the
 * exchange.
 */
export const exchangeDeadlines = (world: World): Due[] =>
  world.exchanges.flatMap((exchange) =>
    exchange.dueAt ? [{ at: exchange.dueAt, happen: () => moveExchange(world, exchange, "CLOSED") }] : [],
  );

export function exchangeDetail(world: World, exchange: Exchange): ExchangeDetail | undefined {
  const order = replacementOf(world, exchange);
  const [wantedLine] = order?.lines ?? [];
  const backLine = lineOf(world, exchange.line)?.line;
  // Both sides are needed: the new order with an address and a line, and the old line, which is
  // gone once its order is deleted. The handler answers undefined as an unknown record.
  if (!order?.address || !wantedLine || !backLine) return undefined;
  const wanted = goodsRecord(world, wantedLine);
  const back = goodsRecord(world, backLine);
  const { name = "", fixPhone = "" } = homeRecord(order.address);
  const { phone, province, city, district, street, building, flat } = order.address;
  const { displayName, contactNumber, address } = returnWarehouse;
  // A pair: the two sides of the exchange, then the customer's words. A missing deadline is sent
  // as 0 and missing tracking as empty strings.
  return [
    {
      renewal: {
        r_status: order.status,
        r_orderId: order.id,
        r_name: wanted.name,
        r_style: wanted.styleText,
        r_size: wanted.sizeText,
        r_productCode: wanted.productCode,
        r_colorCode: wanted.colorCode,
        r_address: {
          consignee: name,
          mobilenumber: phone,
          fixednumber: fixPhone,
          state: province.id,
          city: city.id,
          district: district.id,
          address: [street.name, building.name, flat].filter(Boolean).join(", "),
        },
      },
      back: {
        b_status: exchange.status,
        b_replaceId: exchange.id,
        b_creationTime: exchange.filedAt,
        b_timeOut: exchange.dueAt ?? 0,
        b_name: back.name,
        b_style: back.styleText,
        b_size: back.sizeText,
        b_productCode: back.productCode,
        b_colorCode: back.colorCode,
        b_logisticsCompanies: exchange.tracking?.carrier ?? "",
        b_logisticsNumber: exchange.tracking?.number ?? "",
        b_replaceAddr: { type: "WAREHOUSE", displayName, contactNumber, address, ...warehouseRegion, district: "" },
      },
    },
    { reason: exchange.reason, replaceDesc: exchange.text },
  ];
}
