/** An order that Анна placed before the world was born: made of a short row, and taken through the steps to its status. */
import type { OrderStatus } from "../../../widget/records/orders";
import { day } from "../../durations";
import { anna } from "../customers/people";
import { freight, spread } from "../price";
import {
  type CarrierCode,
  kopecks,
  newId,
  type Order,
  type OrderLine,
  type OrderPrice,
  skuOf,
  type Way,
  type World,
} from "../world";
import { pay, timeToPay } from "./life";
import { annasLine, annasOrder } from "./numbers";
import { ship, takeStep } from "./steps";
import { endCode } from "./vouchers";

/** Amounts are roubles. */
export interface PastOrder {
  no: number;
  /** How long ago it was placed. */
  days: number;
  status: OrderStatus;
  /** SKU → pieces; the lines stand in the order of the SKU ids. What costs nothing is a gift. */
  goods: Record<string, number>;
  /** Of every piece, where it was not today's. */
  price?: number;
  discount?: number;
  additional?: number;
  way?: Way;
  cash?: boolean;
  carrier?: CarrierCode;
  address?: string;
  /** SKU → pieces of each, where the goods did not leave all at once. */
  parcels?: Record<string, number>[];
  presale?: string;
  binned?: boolean;
  facts?: Partial<Order>;
}

const courier: Way = { distribution: "EXPRESS", store: "", transfer: false };

function linesOf(world: World, { no, goods, price, discount = 0, additional = 0 }: PastOrder): OrderLine[] {
  const lines = Object.entries(goods).map(([sku, quantity], index) => {
    const unit = price ? kopecks(price) : (skuOf(world, sku)?.price ?? 0);
    return { id: annasLine(no, index), sku, quantity, price: unit, paid: unit * quantity, gift: unit === 0 };
  });
  const off = spread(
    kopecks(discount + additional),
    lines.map(({ paid }) => paid),
  );
  return lines.map((line, index) => ({ ...line, paid: line.paid - (off[index] ?? 0) }));
}

function priceOf(world: World, row: PastOrder, lines: OrderLine[], fee: number): OrderPrice {
  const total = lines.reduce((sum, { price, quantity }) => sum + price * quantity, 0);
  const deposit = world.presales.find(({ id }) => id === row.presale)?.prices[lines[0]?.sku ?? ""]?.deposit;
  if (deposit) {
    return { total: deposit, discount: 0, additional: 0, freight: 0, deposit, rest: total - deposit, account: deposit };
  }
  const discount = kopecks(row.discount ?? 0);
  const additional = kopecks(row.additional ?? 0);
  const delivery = total > 0 ? fee : 0;
  const account = total - discount - additional + delivery;
  return { total, discount, additional, freight: delivery, deposit: 0, rest: 0, account };
}

function asPlaced(world: World, row: PastOrder, placedAt: number): Order {
  const { way = courier, carrier = "DPD", presale } = row;
  const payMethod = row.cash ? "cash" : "online";
  const address = world.addresses.find(({ id }) => id === (row.address ?? "6001"));
  const lines = linesOf(world, row);
  const fee = freight(world, { way, lines, payMethod, carrier, region: address?.city.id ?? "" });
  const target =
    way.distribution === "PICKUP"
      ? { person: Object.values(world.customers.find(({ id }) => id === anna)?.persons ?? {})[0] }
      : { address, carrier: { company: carrier, planFromAt: placedAt + 4 * day, planToAt: placedAt + 6 * day } };
  return {
    id: annasOrder(row.no),
    batch: newId(world),
    customer: anna,
    way,
    ...target,
    payMethod,
    status: row.cash ? "WAIT_SHIP" : "UNPAID",
    lines,
    price: priceOf(world, row, lines, fee),
    placedAt,
    ...(!row.cash && { payByAt: placedAt + timeToPay }),
    ...(presale && { presale: { id: presale, due: "deposit" }, carrier: undefined }),
    ...(row.binned && { binnedAt: placedAt + 6 * day }),
    ...row.facts,
  };
}

function shipParcels(world: World, order: Order, parcels: Record<string, number>[]): void {
  for (const [index, goods] of parcels.entries()) {
    const held = order.lines.filter(({ sku }) => goods[sku]).map(({ id, sku }) => [id, goods[sku]]);
    ship(world, order, Object.fromEntries(held), order.placedAt + (index + 1) * day);
  }
}

/** The stock of a new world has these orders behind it already: nothing is taken from it or put back. */
export function pastOrder(world: World, row: PastOrder, now: number): Order {
  const { status } = row;
  const order = asPlaced(world, row, Math.round(now - row.days * day));
  const take = (steps: string[], days: number) =>
    steps.some((step) => takeStep(world, order, step, order.placedAt + days * day));

  if (status !== "UNPAID" && status !== "CANCELLED") pay(world, order, order.placedAt + 120_000);
  shipParcels(world, order, row.parcels ?? []);
  if (["SHIPPED", "WAIT_PICK", "FINISHED"].includes(status) || order.uncollected) take(["ship", "ready"], 1);
  if (status === "FINISHED") take(["receive", "collect"], 5);
  if (order.uncollected) endCode(order, "EXPIRED");
  else if (status === "CLOSED") for (const line of order.lines) line.closed = true;
  order.status = status;
  return order;
}
