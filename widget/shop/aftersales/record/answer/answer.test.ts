/*
 * Checks the rules for answering a negotiated claim, apart from any form. The tables start from
 * one claim and one answer and override single fields, so a row shows just what its case depends
 * on. They cover the highest amount, the correction of a typed amount, the first fault that is
 * reported, and the place to which goods are returned.
 */
import { expect, test } from "vitest";
import type { AfterSalesReason } from "../../../../records/aftersales";
import { filled } from "../../../../script/backend/filled";
import { t as returns } from "../../../../script/texts/ru_RU/see_after_sales_express";
import { t } from "../../../../script/texts/ru_RU/see_after_sales_only_refund";
import type { ClaimKind } from "../../claimKind";
import { blankClaim, type Claim } from "../claim";
import { type Answer, answerFault, mostMoney, returnPlace, withinLimits } from "./answer";

/**
 * Three pieces make 999.99 and the dearer last one adds 0.01, which gives 1000, or 1300 with the
 * freight. `lastPrice` goes in as a string, and the sums must come out right all the same.
 */
const claim = filled(blankClaim, {
  unitPrice: 333.33,
  lastPrice: "333.34",
  quantity: 3,
  deliveryNum: 3,
  returnNum: 3,
  returnQuantity: 2,
  returnMoney: 1000,
  freight: 300,
  isFreightFlag: "N",
  maxCompensateRation: 100,
});

/**
 * This reason brings neither compensation nor freight; `defect` brings both.
 */
const size: AfterSalesReason = { value: "SIZE", meaning: "Размер", relatedcomp: "N", freightFlag: "N" };
const defect: AfterSalesReason = { value: "DEFECT", meaning: "Брак", relatedcomp: "Y", freightFlag: "Y" };
const answer: Answer = { reason: defect, quantity: "3", amount: "500.00", compensation: "50.00", comment: "" };

test.each<[ClaimKind, Partial<Answer>, Partial<Claim>, number]>([
  ["return", {}, {}, 1300],
  ["return", { quantity: "2" }, {}, 966.66],
  ["return", { quantity: "" }, {}, 966.66],
  ["return", { quantity: "5" }, {}, 1300],
  ["return", { reason: size, quantity: "1" }, {}, 333.33],
  ["return", { reason: undefined }, {}, 1000],
  ["return", { reason: size }, { quantity: 4 }, 999.99],
  ["return", {}, { returnMoney: 400 }, 700],
  ["refund", {}, { returnMoney: 1500 }, 1800],
  ["refund", {}, { returnMoney: 1500, isFreightFlag: "Y" }, 1500],
])("the most for a %s with %o of %o is %d", (kind, entered, fields, most) => {
  expect(mostMoney(kind, { ...claim, ...fields }, { ...answer, ...entered })).toBe(most);
});

// `raised` tells only of an amount lifted to the lower limit, not of one cut to the upper. An
// empty entry stays empty, and an upper limit of NaN cuts nothing.
test.each([
  ["200", 1800, "300.00", true],
  ["2000", 1800, "1800.00", false],
  ["512.5", 1800, "512.50", false],
  ["", 1800, "", false],
  ["2000", Number.NaN, "2000.00", false],
])("%j, from 300 to %d, is left as %j", (typed, most, text, raised) => {
  expect(withinLimits(typed, most, 300)).toEqual({ text, raised });
});

// The first fault wins, so the order of the checks matters: quantity comes before amount, reason
// before amount, and amount before compensation. An amount of 0.00 is a fault in a refund but
// passes in a return. Compensation is not checked when the reason doesn't allow it, hence the 900
// that passes.
test.each<[ClaimKind, Partial<Answer>, string | undefined]>([
  ["refund", { quantity: "" }, undefined],
  ["refund", { reason: undefined, amount: "" }, t.select_return_reason],
  ["refund", { amount: "", compensation: "" }, t.input_refund_money],
  ["refund", { reason: size, amount: "0.00" }, t.input_refund_money],
  ["refund", { amount: "1300.00" }, undefined],
  ["refund", { amount: "1300.01" }, `${t.refund_amount_can_not_bigger_than}1300`],
  ["refund", { compensation: "" }, t.compensation_amount_is_null],
  ["refund", { compensation: "100.01" }, `${t.compensation_amount_can_not_bigger_than}100`],
  ["refund", { reason: size, compensation: "900" }, undefined],
  ["return", { quantity: "", amount: "" }, returns.input_return_num],
  ["return", { quantity: "0" }, returns.return_num_can_not_bigger_than],
  ["return", { quantity: "4" }, returns.return_num_can_not_bigger_than],
  ["return", { reason: size, quantity: "1" }, `${t.refund_amount_can_not_bigger_than}333.33`],
  ["return", { reason: size, amount: "0.00" }, undefined],
])("the answer to a %s with %o: %s", (kind, entered, fault) => {
  expect(answerFault(kind, claim, { ...answer, ...entered }, t)).toBe(fault);
});

/**
 * Only the name differs between places, so comparing whole objects shows which one was picked.
 */
const place = (displayName: string) => ({ code: "", displayName, address: "", contactNumber: "", businessHours: "" });

// A store is found by its displayed name. One that is no longer in the list yields an object with
// nothing set, not some other store.
test.each([
  ["EXPR_WAREHOUSE", "", "Склад"],
  ["SELF_STORE", "Мега", "Мега"],
  ["EXPR_STORE", "Закрытый", undefined],
])("goods that go by %s to %j are sent to %s", (returnWay, displayName, name) => {
  const line = { warehouseList: [place("Склад")], store: [place("Атриум"), place("Мега")] };
  expect(returnPlace(filled(blankClaim, { returnWay, address: { displayName } }), line)).toEqual(
    name ? place(name) : {},
  );
});

test("of several warehouses that the record does not name, the goods go to the main one", () => {
  // Listed second, so that simply taking the first warehouse would fail the test.
  const main = { ...place("Склад"), code: "BPL" };
  const line = { warehouseList: [place("Запасной"), main], store: [] };
  // `toBe` asks for the very object from the list, where an equal copy would not do.
  expect(returnPlace(filled(blankClaim, { returnWay: "EXPR_WAREHOUSE" }), line)).toBe(main);
});
