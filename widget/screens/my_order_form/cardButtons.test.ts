/*
 * Holds `cardButtons` to a table of orders. Each row lays a status and some differing facts over
 * `usual`, passes the result through the real `readOrder` and compares the names of the buttons,
 * joined by spaces, so their order counts too. An empty list and `undefined` are different
 * results: the first still gives the card a foot.
 */
import { expect, test, vi } from "vitest";
import { readOrder } from "../../shop/orders/order";
import { cardButtons } from "./cardButtons";

// Vitest hoists this call above the imports, so the modules they load already get the fake.
vi.mock("../../script/app", () => import("../../script/app.fake"));

const bought = (sign: string) => ({ isGift: "N", sign });
const usual = { distribution: "EXPRESS", payMethod: "online", isCommented: "N", details: [bought("DEFAULT")] };
const cash = { payMethod: "cash" };
/**
 * The refunded line stands first on purpose: only the first sign is looked at, so the "DEFAULT"
 * after it must not bring "cancelWhole" back.
 */
const refunded = { details: [bought("REFUND"), bought("DEFAULT")] };
const gifts = { details: [{ isGift: "Y", sign: "DEFAULT" }] };
const store = { distribution: "PICKUP", showPickup: true };

test.each([
  ["UNPAID", {}, "pay cancelUnpaid"],
  ["WAIT_SHIP", {}, "buyAgain cancelWhole"],
  ["WAIT_SHIP", store, "buyAgain cancelWhole"],
  ["WAIT_SHIP", refunded, "buyAgain"],
  ["WAIT_SHIP", cash, "buyAgain cancelLine"],
  ["WAIT_SHIP", { ...cash, ...refunded }, "buyAgain seeCancellation"],
  ["WAIT_SHIP", { ...cash, details: [bought("NOTDELIVERREFUSED")] }, "buyAgain"],
  ["WAIT_SHIP", gifts, ""],
  ["PARTIAL_SHIP", {}, undefined],
  ["SHIPPED", { distribution: "SITE_SEND" }, "buyAgain"],
  ["SHIPPED", { distribution: "DRONE" }, undefined],
  ["WAIT_PICK", store, "buyAgain voucher cancelWhole"],
  ["FINISHED", {}, "buyAgain review delete"],
  ["FINISHED", { ...gifts, isCommented: "Y" }, "buyAgain delete"],
  ["FINISHED", { supportComment: "N" }, "buyAgain delete"],
  ["FINISHED", { isCommented: undefined }, "buyAgain delete"],
  ["FINISHED", store, "buyAgain review voucher more"],
  ["FINISHED", { ...store, showPickup: false }, "buyAgain review delete"],
  ["CANCELLED", {}, "buyAgain delete"],
  ["CANCELLED", gifts, ""],
  ["REST_PAY_CANCELLED", {}, "buyAgain delete"],
  ["REST_PAY_CANCELLED", store, undefined],
  ["CLOSED", store, "buyAgain voucher delete"],
  ["CLOSED", { showPickup: true }, "buyAgain delete"],
  ["WAIT_DEPOSIT_PAY", {}, undefined],
  ["WAIT_REST_PAY", {}, "payBalance"],
  ["WAIT_REST_PAY", store, "payBalance"],
])("%s with %j offers %j", (status, facts, buttons) => {
  // `facts` is spread last and so overrides `usual`. The `?.` keeps `undefined` from being joined.
  expect(cardButtons(readOrder({ ...usual, status, ...facts }))?.join(" ")).toBe(buttons);
});
