/*
 * Checks that `mapErrorCode` turns a known code into its number and Russian text, and anything
 * else into number 0 with "ошибка".
 */
import { expect, test } from "vitest";
import { mapErrorCode } from "./errorCode";

// Codes are matched exactly: "OD_QUERY_01" gives 1, the same in small letters gives 0.
// "constructor" guards against finding a property that every plain object inherits, and the last
// rows show that an empty or absent code is no error.
test.each([
  ["OD_QUERY_01", 1, "Детали заказа запроса пусты"],
  ["OD_UPDATE_05", 14, "По номеру заказа или соответствующим данным не найдено"],
  [
    "BUNDLED_ERROR_MSG_QTY_NOT_MATCH",
    56,
    "Продукт не распространяется на специальное предложение. Пожалуйста, выберите снова.",
  ],
  ["COUPON_STATUS_HAS_USED_NOT_PAY", 58, "Купон уже был использован для других заказов."],
  ["COUPON_IS_INVALID", 61, "Кампания в настоящее время недоступна. Пожалуйста, подтвердите."],
  ["od_query_01", 0, "ошибка"],
  ["ORDER_PAYMENT_TIME_OUT", 0, "ошибка"],
  ["constructor", 0, "ошибка"],
  ["", 0, "ошибка"],
  [null, 0, "ошибка"],
  [undefined, 0, "ошибка"],
])("%s is %i", (msgCode, no, text) => {
  expect(mapErrorCode(msgCode)).toEqual({ no, text });
});
