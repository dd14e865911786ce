/** The carts of a new world: Anna's has a line of every kind. */
import { anna, boris } from "../customers/people";
import { storeCode } from "../places/stores";
import type { CartLine, Way } from "../world";

const express: Way = { distribution: "EXPRESS", store: "", transfer: false };
const inStore = (number: number, transfer = false): Way => ({
  distribution: "PICKUP",
  store: storeCode(number),
  transfer,
});

const rows: [customer: string, sku: string, quantity: number, way: Way][] = [
  [anna, "1001010902", 2, express],
  [anna, "1001040902", 1, express],
  [anna, "1001050902", 1, express], // lacks one to its bundle
  [anna, "1001150901", 1, express],
  [anna, "1001170902", 9, express], // more than there are
  [anna, "1001030901", 1, express], // sold out
  [anna, "1001080902", 1, express], // no longer sold
  [anna, "1001120901", 1, express], // on sale in two minutes
  [anna, "1001140901", 1, express], // against a deposit only
  [anna, "1001200902", 1, express],
  [anna, "1001010902", 1, inStore(1)],
  [anna, "1001010902", 3, inStore(2, true)],
  [anna, "1001020901", 1, inStore(5)], // the store hands out nothing at present
  [boris, "1001010902", 1, express],
  [boris, "1001020901", 1, inStore(1)],
];

export const cart: CartLine[] = rows.map(([customer, sku, quantity, way], index) => ({
  id: String(8501 + index),
  customer,
  sku,
  quantity,
  way,
  scanned: "",
}));
