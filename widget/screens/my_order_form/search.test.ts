/*
 * Checks which operation and body `searchFor` chooses for a filter, and in which order
 * `periodOptions` offers the years. Each row names only the fields that are filled in, and `empty`
 * supplies the rest.
 */
import { expect, test } from "vitest";
import * as api from "../../script/backend/endpoints";
import { periodOptions } from "../../shop/orders/periods";
import { searchFor } from "./search";

const empty = { orderId: "", distribution: "", orderStatus: "", timeZone: "" };

// An order number loses its sign, dash and spaces, while words with letters are sent as typed,
// outer spaces included.
test.each([
  [{}, api.queryForUserOrders, {}],
  [{ distribution: "cash" }, api.searchOrderInfoThreeMonths, { payMethod: "cash" }],
  [{ orderId: "№ 61-0000 0008 " }, api.searchOrderInfoThreeMonths, { orderId: "6100000008" }],
  [{ orderId: " платье 44 " }, api.searchOrderInfoThreeMonths, { orderId: " платье 44 " }],
  [{ orderId: " " }, api.queryForUserOrders, {}],
  [
    { timeZone: "SIX_MONTH", orderStatus: "UNPAID" },
    api.searchOrderInfoOfTheThreeMonths,
    { status: "UNPAID", timeZone: "SIX_MONTH" },
  ],
  [{ timeZone: "2024" }, api.searchOrderInfoOfTheThreeMonths, { timeZone: "YEAR", yearNumber: "2024" }],
])("the filter %o finds its operation and body", (filter, operation, body) => {
  // `toStrictEqual` also fails on a key that holds `undefined`, so this proves that unfilled
  // fields are absent from the body.
  expect(searchFor({ ...empty, ...filter })).toStrictEqual({ operation, body });
});

// 2026 comes in twice, as `thisYear` and within `years`. The years are given in rising order and
// must come out falling.
test("this year is offered once and by its number, earlier years after it", () => {
  const periods = periodOptions(
    { shortest: "", thisYear: 2026, years: ["2023", "2025", "2026"] },
    { march: "3", june: "6" },
  );
  expect(periods.map(({ text }) => text)).toEqual(["3", "6", "2026", "2025", "2023"]);
});
