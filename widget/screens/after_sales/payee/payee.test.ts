/*
 * Checks what the payee's fields accept, which fault is reported first, and what is finally sent.
 * Two complete payees, one for each method, are the base, and the rows spoil them field by field.
 * The filters are tested on text as it is typed or pasted, the address and the passport's day in
 * the form they are sent.
 */
import { expect, test } from "vitest";
import {
  blankPayee,
  checkPayeeDetails,
  collectPayeeDetails,
  digits,
  type Payee,
  payeeName,
  payeePatronymic,
  residenceLine,
} from "./payee";

/**
 * The hyphen is enough for a patronymic, since the rule only refuses an empty one.
 */
const holder = { ...blankPayee, lastName: "Орлов", firstName: "Глеб", middleName: "-", contactPhone: "9123456786" };
const byBank: Payee = {
  ...holder,
  bank: "Банк",
  bankAccount: "1".repeat(20),
  identificationCode: "2".repeat(9),
  correspondingAccount: "3".repeat(20),
};
const byPost: Payee = {
  ...holder,
  refundMethod: "POSTAL_TRANSFER",
  seriesNo: "4500",
  passportNumber: "123456",
  passportDate: "2019-03-05",
  passportPlace: "Москва",
};

// The rules of the chosen method come before those of the holder, so a missing account number is
// reported before a missing surname. Lengths must match exactly: 21 digits are refused just like
// 19.
test.each<[Payee, string | undefined, string | undefined]>([
  [byBank, undefined, undefined],
  [byPost, undefined, undefined],
  [blankPayee, "bank", "Введите название банка"],
  [{ ...byBank, bankAccount: "" }, "bankAccount", "Введите номер счета физического лица"],
  [{ ...byBank, bankAccount: "1".repeat(19), identificationCode: "" }, "bankAccount", "введите 20 цифр"],
  [{ ...byBank, bankAccount: "1".repeat(21) }, "bankAccount", "введите 20 цифр"],
  [{ ...byBank, identificationCode: "2" }, "identificationCode", "введите 9 цифр"],
  [{ ...byBank, correspondingAccount: "", lastName: "" }, "correspondingAccount", "Введите корреспондентский счет"],
  [{ ...byBank, refundMethod: "POSTAL_TRANSFER" }, "seriesNo", "Пожалуйста, введите серию паспорта."],
  [{ ...byPost, passportDate: "", passportPlace: "" }, "passportDate", "Пожалуйста, укажите дату выдачи"],
  [{ ...byPost, bankAccount: "1", middleName: "" }, "middleName", "Введите Отчество"],
])("payee %#: the first thing to mend", (payee, field, message) => {
  expect(checkPayeeDetails(payee)).toEqual(field && { field, message });
});

// A short dash becomes a hyphen and a long one stays. Latin letters, digits, blanks and Cyrillic
// letters outside the list are dropped, which can leave nothing.
test.each([
  ["Петрова-Водкина", "Петрова-Водкина"],
  ["Ёж—Љубица", "Ёж—Љубица"],
  ["Анна Мария", "АннаМария"],
  ["Петрова–Водкина ", "Петрова-Водкина"],
  ["O'Brien 2", ""],
  ["Її", ""],
])("of the name %s stays '%s'", (typed, kept) => {
  expect(payeeName(typed)).toBe(kept);
});

// payeeName alone would keep the long dash, so plainDashes has to run first.
test("who has no patronymic may put any dash", () => {
  expect(["-", "–", "— "].map(payeePatronymic)).toEqual(["-", "-", "-"]);
});

// All 22 digits stay, and it is left to checkPayeeDetails to refuse them for not being 20.
test("a pasted account loses its blanks, and none of its digits", () => {
  expect(digits("40817 810 0 0000 0000001 99")).toBe("4081781000000000000199");
});

test("the passport's day is sent as eight in the morning", () => {
  // Months count from 0, so 2 is March. Both sides use the device's own zone, so the test holds in
  // any.
  expect(collectPayeeDetails(byPost, "").passportDate).toBe(new Date(2019, 2, 5, 8).getTime());
  expect(collectPayeeDetails({ ...byBank, bank: "А\r\nБ" }, "")).toMatchObject({ passportDate: "", bank: "АБ" });
});

// "д 3" ends in a digit, so a flat "77" gets a comma before it and "кв 77" does not. The word
// "undefined" is left out as if there were no flat.
test.each([
  ["кв 77", "ОбластьСадоваяд 3кв 77  143025"],
  ["77", "ОбластьСадоваяд 3,77  143025"],
  ["undefined", "ОбластьСадоваяд 3  143025"],
])("a village's address with the flat '%s' is sent as '%s'", (address, line) => {
  const house = { provinceName: "Область", streetName: "Садовая", buildingName: "д 3", zipcode: "143025" };
  expect(residenceLine({ ...house, address })).toBe(line);
});
