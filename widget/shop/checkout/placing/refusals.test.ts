/*
 * Checks what the customer is told after a refusal and what the page does next. readRefusal turns
 * the code into a number through mapErrorCode and looks that up in the reactions of the page, so
 * these tests cover the error codes and the tables together.
 */
import { expect, test } from "vitest";
import { type AfterRefusal, checkoutReactions, courierReactions, readRefusal, usualReactions } from "./refusals";

const t = { goods: "Товар", store: "магазине", site_not_support_pickup: "Выберите другой." };
/**
 * Courier reactions unless others are given; `more` adds fields such as the name of the goods.
 */
const refusal = (msgCode: string, more = {}, reactions = courierReactions) =>
  readRefusal({ success: false, resp: [], total: 0, msg: "Нет.", msgCode, ...more }, reactions, t);

// Undefined stands for codes without a reaction, unknown and empty ones included: a toast is
// enough for them.
test.each<[AfterRefusal | undefined, string[]]>([
  [
    "reread",
    [
      "OD_PD_PRICE_CHANGE",
      "OD_DROOL_COUPON_CHANGE",
      "OD_DROOL_ACTIVITY_CHANGE",
      "OD_PAYMENT_PRICE_CHANGE",
      "COUPON_IS_INVALID",
    ],
  ],
  [
    "leave",
    ["OD_INVENTORY_EMPTY", "MATCH_PURCHASE_RULE", "OD_DROOL_GIFT_ACTIVITY_CHANGE", "BUNDLED_ERROR_MSG_QTY_NOT_MATCH"],
  ],
  ["close", ["COUPON_STATUS_HAS_USED_NOT_PAY"]],
  ["help", ["OD_BLACKUSER"]],
  ["stay", ["OD_PD_NOT_PICK", "OD_STORE_NOT_PICK"]],
  [undefined, ["OD_EMPTY_FIELD", "SOMETHING_NEW", ""]],
])("after the refusal: %s", (after, codes) => {
  for (const code of codes) expect(refusal(code).after, code).toBe(after);
});

test("a refusal names the goods or the store, and one without a text of ours speaks for itself", () => {
  expect(refusal("OD_PD_NOT_PICK", { fullName: "Платье" }).text).toBe("Товар：Платье Выберите другой.");
  expect(refusal("OD_STORE_NOT_PICK", { storeName: "Тверская" }).text).toBe("магазине：Тверская Выберите другой.");
  // Without a reaction the message of the back end is preferred to our own text.
  expect(refusal("SOMETHING_NEW").text).toBe("Нет.");
});

// Here undefined means that the table has no entry, though courierReactions may have one.
test.each([
  ["OD_BLACKUSER", "bar", "bar"],
  ["OD_PAYMENT_PRICE_CHANGE", undefined, "reread"],
  ["COUPON_STATUS_HAS_USED_NOT_PAY", undefined, undefined],
  ["COUPON_IS_INVALID", undefined, undefined],
])("%s: in a store's order %s, among several %s", (code, store, several) => {
  expect(refusal(code, {}, usualReactions).after).toBe(store);
  expect(refusal(code, {}, checkoutReactions).after).toBe(several);
});
