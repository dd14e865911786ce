/** How the goods of an order are spread over its parcels. */
import type { Line, Order, Parcel } from "../../shop/orders/order";

export interface ParcelTab {
  /** Absent on the tab of what has not left yet. */
  parcel?: Parcel;
  /** From 1; absent where one parcel holds everything. */
  number?: number;
  goods: { line: Line; pieces: number }[];
}

const entriesOf = ({ orderEntry }: Parcel, line: Line) =>
  orderEntry.filter((entry) => entry.orderEntry === line.detailId);

function unsentGoods({ details, consignmentLinkInfo: parcels }: Order): ParcelTab["goods"] {
  const shipped = (line: Line) =>
    parcels.flatMap((parcel) => entriesOf(parcel, line)).reduce((sum, entry) => sum + entry.shippingQuantity, 0);
  return details
    .filter(({ status, sign }) => status !== "CLOSED" || sign !== "REFUND")
    .map((line) => ({ line, pieces: line.quantity - shipped(line) }))
    .filter(({ pieces }) => pieces > 0);
}

function onlyTab(parcel: Parcel, lines: Line[]): ParcelTab {
  const held = parcel.orderEntry.flatMap((entry) => lines.find(({ detailId }) => detailId === entry.orderEntry) ?? []);
  return { parcel, goods: held.map((line) => ({ line, pieces: line.quantity })) };
}

/** None before the first parcel. */
export function parcelTabs(order: Order): ParcelTab[] {
  const { details, consignmentLinkInfo: parcels } = order;
  const [first] = parcels;
  if (!first) return [];
  const unsent = unsentGoods(order);
  if (parcels.length === 1 && unsent.length === 0) return [onlyTab(first, details)];

  const open = details.filter(({ status }) => status !== "CLOSED");
  const numbered = parcels
    // The back end also reports parcels that never left.
    .filter(({ orderEntry }) => orderEntry[0]?.shippingQuantity)
    .map((parcel, at) => ({
      parcel,
      number: at + 1,
      goods: open.flatMap((line) => entriesOf(parcel, line).map((entry) => ({ line, pieces: entry.shippingQuantity }))),
    }));
  return unsent.length > 0 ? [...numbered, { goods: unsent }] : numbered;
}
