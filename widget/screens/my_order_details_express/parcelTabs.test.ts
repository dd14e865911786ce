/*
 * Checks how `parcelTabs` spreads an order's goods. Each row gives the parcels as pieces by line
 * number, and the expected tabs as short texts such as "1: A2", which means two pieces of A in
 * parcel 1.
 */
import { expect, test } from "vitest";
import { readOrder } from "../../shop/orders/order";
import { parcelTabs } from "./parcelTabs";

const details = [
  { detailId: "1", name: "A", quantity: 2 },
  { detailId: "2", name: "B", quantity: 1 },
  { detailId: "3", name: "C", quantity: 1, status: "CLOSED", sign: "REFUND" },
];

test.each<[Record<number, number>[], string[]]>([
  [[], []],
  [[{ 1: 2, 2: 1 }], ["only: A2 B1"]],
  [[{ 1: 2 }], ["1: A2", "unsent: B1"]],
  [
    [{ 1: 1 }, { 1: 0 }, { 1: 1 }],
    ["1: A1", "2: A1", "unsent: B1"],
  ],
  [
    [{ 1: 2, 3: 1 }, { 2: 1 }],
    ["1: A2", "2: B1"],
  ],
  // Neither an empty entry nor a refunded line counts for goods that are still to come.
  [
    [{ 1: 2 }, { 1: 0 }],
    ["1: A2", "unsent: B1"],
  ],
  [[{ 1: 2, 3: 1 }], ["1: A2", "unsent: B1"]],
  [[{}], ["unsent: A2 B1"]],
])("the parcels %j make the tabs %j", (parcels, tabs) => {
  // Object keys are texts in JavaScript, so the line numbers are turned back into numbers.
  const consignmentLinkInfo = parcels.map((held) => ({
    orderEntry: Object.entries(held).map(([line, shippingQuantity]) => ({
      orderEntry: Number(line),
      shippingQuantity,
    })),
  }));
  // A tab without a number reads "only" if it has a parcel and "unsent" if it has none.
  const made = parcelTabs(readOrder({ details, consignmentLinkInfo })).map(({ parcel, number, goods }) => {
    const held = goods.map(({ line, pieces }) => line.name + pieces).join(" ");
    return `${number ?? (parcel ? "only" : "unsent")}: ${held}`;
  });
  expect(made).toEqual(tabs);
});
