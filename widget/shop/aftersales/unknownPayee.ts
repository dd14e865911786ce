import type { CashRefundDetails } from "../../records/aftersales";

/** A payee of whom nothing is known. */
export const unknownPayee = {
  bank: "",
  bankAccount: "",
  identificationCode: "",
  correspondingAccount: "",
  seriesNo: "",
  passportNumber: "",
  passportPlace: "",
  passportDate: "",
  residentialAddress: "",
  lastName: "",
  firstName: "",
  middleName: "",
  contactPhone: "",
  email: "",
} satisfies Omit<CashRefundDetails, "refundMethod">;
