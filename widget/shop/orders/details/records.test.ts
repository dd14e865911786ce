/*
 * Checks the wording of record states: the same code, such as CLOSED, reads differently for an
 * exchange and a return.
 */
import { expect, test } from "vitest";
import { t } from "../../../script/texts/ru_RU/my_order_details_express";
import { recordRows } from "./records";

test.each([
  ["replaces", "CLOSED", "Срок возврата истек"],
  ["replaces", "SHIPPED", "Отправлен"],
  ["replaces", "UNCONFIRM_RCV", "Ожидает получения и обработки на складе"],
  ["replaces", "UNPAID", t.unknown_status],
  ["returns", "CLOSED", "Заявка отменена"],
  ["refunds", "OFFLINE_SUCCESS", "Возврат платежа при получении одобрен"],
  ["refunds", "SHIPPED", t.unknown_status],
])("of %s, %s reads %s", (list, status, label) => {
  // The numeric id must come out as text, and the two lists left out must add no rows.
  expect(recordRows({ [list]: [{ id: 7, status }] }, t)).toMatchObject([{ id: "7", status: label }]);
});
