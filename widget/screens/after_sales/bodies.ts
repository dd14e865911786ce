/** The two applications as the back end takes them. Those of orders paid online carry a payee too, mostly empty. */
import type {
  AfterSalesReason,
  CashRefundDetails,
  RefundInfo,
  ReturnRefundApplication,
  ReturnWarehouse,
  ShippedRefundApplication,
} from "../../records/aftersales";
import { addsFreight } from "../../shop/aftersales/claimAmount";

/**
 * What both bodies are made from. `amount` is text and goes out unchanged, and `payee` already has
 * its passport day as a time and its address as one line.
 */
export interface Application {
  orderId: string;
  detailId: string;
  line: RefundInfo;
  reason: AfterSalesReason;
  amount: string;
  comment: string;
  paths: string[];
  payee: CashRefundDetails;
}

/**
 * The fields that both bodies fill alike. The freight flag depends on the line and the reason
 * together, so a change of reason can change it. `as const` keeps "Y" and "N" as literal types
 * instead of plain strings.
 */
const bodyHead = ({ payee, line, reason }: Application) =>
  ({
    bank: payee.bank,
    bankAccount: payee.bankAccount,
    contactPhone: payee.contactPhone,
    correspondingAccount: payee.correspondingAccount,
    email: payee.email,
    firstName: payee.firstName,
    identificationCode: payee.identificationCode,
    isAddFreight: addsFreight(line, reason) ? "Y" : "N",
    lastName: payee.lastName,
    middleName: payee.middleName,
    passportDate: payee.passportDate,
    passportNumber: payee.passportNumber,
    passportPlace: payee.passportPlace,
  }) as const;

/** The amount is worked out and never typed, so it is always the most for its quantity. */
const isFullAmount = "Y";

/**
 * The quantity comes apart from the application because only a return states one. The warehouse
 * goes in twice, its code alone and the whole record, so both must come from the same `to`.
 */
export function returnBody(application: Application, quantity: string, to: ReturnWarehouse): ReturnRefundApplication {
  const { orderId, detailId, line, reason, amount, comment, paths, payee } = application;
  return {
    ...bodyHead(application),
    refundMethod: payee.refundMethod,
    residentialAddress: payee.residentialAddress,
    seriesNo: payee.seriesNo,
    compensateMoney: "",
    orderId,
    productId: line.orderInfo.productId,
    returnQuantity: quantity,
    refundAmount: amount,
    refundReason: reason.value,
    refundDesc: comment,
    paths,
    code: to.code,
    refundAddr: to,
    returnWay: "EXPR_WAREHOUSE",
    detailId,
    isFullAmount,
  };
}

/**
 * No quantity is sent here: the number of pieces shows only in the amount. With nothing to send
 * back, `refundAddr` and `returnWay` are empty strings, where a return has the warehouse and the
 * way to it.
 */
export function refundBody(application: Application): ShippedRefundApplication {
  const { orderId, detailId, line, reason, amount, comment, paths, payee } = application;
  return {
    ...bodyHead(application),
    refundAddr: "",
    refundMethod: payee.refundMethod,
    residentialAddress: payee.residentialAddress,
    returnWay: "",
    seriesNo: payee.seriesNo,
    compensateMoney: "",
    refundReason: reason.value,
    refundAmount: amount,
    refundDesc: comment,
    orderId,
    productId: line.orderInfo.productId,
    paths,
    detailId,
    isFullAmount,
  };
}
