/*
 * Checks how readLine turns raw fields into typed ones: an empty stock becomes undefined and not
 * 0, while a missing quantity becomes 1.
 */
import { expect, test } from "vitest";
import type { CartLine } from "../../../records/cart";
import { sampleLine } from "../samples";
import { readLine } from "./readLine";

test.each<[sent: object, read: Partial<CartLine>]>([
  [
    { stock: "", skuExpressStock: null },
    { stock: undefined, skuExpressStock: undefined },
  ],
  [
    { stock: "0", skuExpressStock: "12", quantity: "3" },
    { stock: 0, skuExpressStock: 12, quantity: 3 },
  ],
  [
    { quantity: null, distributionId: null, storeName: null, preSaleType: null },
    { quantity: 1, distributionId: "", storeName: "", preSaleType: undefined },
  ],
])("a line sent with %j", (sent, read) => {
  // The raw fields replace those of a complete sample, and only the fields named in `read` are
  // compared.
  expect(readLine({ ...sampleLine(), ...sent })).toMatchObject(read);
});
