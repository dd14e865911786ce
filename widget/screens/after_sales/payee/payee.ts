/** Whom the money goes to when the order was paid at the door: what the fields take, and what must be filled in. */

import type { CashRefundDetails } from "../../../records/aftersales";
import type { ShippingAddress } from "../../../records/customer";
import { t as fixed } from "../../../script/texts/fixed/returns";
import { t } from "../../../script/texts/ru_RU/after_sales";
import { known } from "../../../shop/addresses/addressLine";
import { unknownPayee } from "../../../shop/aftersales/unknownPayee";
import { plainDashes } from "../../../ui/fields/plainDashes";

/** What the customer enters; the passport's day is "YYYY-MM-DD". */
export type Payee = Omit<CashRefundDetails, "passportDate" | "residentialAddress"> & { passportDate: string };
export type PayeeField = Exclude<keyof Payee, "refundMethod">;

export const blankPayee: Payee = { ...unknownPayee, refundMethod: "BANK_TRANSFER" };

export const bankNumbers = {
  bankAccount: { digits: 20, empty: t.enter_bank_account_no, short: t.enterDigits20 },
  identificationCode: { digits: 9, empty: t.enter_bank_identification_code, short: t.enterDigits9 },
  correspondingAccount: { digits: 20, empty: t.enter_corresponding_account, short: t.enterDigits20 },
};
export type BankNumber = keyof typeof bankNumbers;

/** Banks print their numbers in groups. One that is too long is not cut: it would become a stranger's. */
export const digits = (typed: string): string => typed.replace(/\D/g, "");

/** Cyrillic letters, hyphen and long dash; no blank. */
export const payeeName = (typed: string): string =>
  typed.replace(/[‐-–−]/g, "-").replace(/[^-—А-яЁёЉЊЅЃЈЏљњѕѓјџ]/g, "");

/** Who has none puts a hyphen, for which the keyboard may offer any dash. */
export const payeePatronymic = (typed: string): string => payeeName(plainDashes(typed));

type Residence = Partial<
  Pick<ShippingAddress, "provinceName" | "cityName" | "streetName" | "buildingName" | "address" | "zipcode">
>;

/** The back end takes the parts run together. Only two numbers are kept apart: house 3, flat 77 is not house 377. */
export function residenceLine({
  provinceName,
  cityName,
  streetName,
  buildingName,
  address,
  zipcode,
}: Residence): string {
  let line = "";
  for (const part of [provinceName, cityName, streetName, buildingName, address].map(known)) {
    if (part) line += /\d$/.test(line) && /^\d/.test(part) ? `,${part}` : part;
  }
  return `${line}  ${known(zipcode)}`;
}

export const collectPayeeDetails = (payee: Payee, residentialAddress: string): CashRefundDetails => ({
  ...payee,
  bank: payee.bank.replace(/[\r\n]/g, ""),
  // A time without a zone is the device's own.
  passportDate: payee.passportDate === "" ? "" : new Date(`${payee.passportDate}T08:00:00`).getTime(),
  residentialAddress,
});

interface PayeeFault {
  field: PayeeField;
  message: string;
}

type Rule = [field: PayeeField, message: string, length?: number];

const bankNumber = (field: BankNumber): Rule[] => {
  const { empty, short, digits } = bankNumbers[field];
  return [
    [field, empty],
    [field, short, digits],
  ];
};

const rules: Record<Payee["refundMethod"] | "holder", Rule[]> = {
  BANK_TRANSFER: [
    ["bank", t.enter_bank_name],
    ...bankNumber("bankAccount"),
    ...bankNumber("identificationCode"),
    ...bankNumber("correspondingAccount"),
  ],
  POSTAL_TRANSFER: [
    ["seriesNo", t.enter_series_number],
    ["passportNumber", t.enter_Number],
    ["passportDate", fixed.passport_date_empty],
    ["passportPlace", t.enter_place_issue],
  ],
  holder: [
    ["lastName", t.needEditlastName],
    ["firstName", t.needEditfirstName],
    ["middleName", t.needEditmiddleName],
    ["contactPhone", t.needEditcontactPhone],
  ],
};

/** The first thing to mend. The fields of the other method are not looked at. */
export function checkPayeeDetails(payee: Payee): PayeeFault | undefined {
  const broken = [...rules[payee.refundMethod], ...rules.holder].find(([field, , length]) =>
    length ? payee[field].length !== length : payee[field] === "",
  );
  return broken && { field: broken[0], message: broken[1] };
}
