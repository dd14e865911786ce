/** One return or refund, as its record reads it. */
import type { RefundDetail } from "../../../records/aftersales";
import { unknownPayee } from "../unknownPayee";

/** Status and delivery may be codes that we don't know; an amount that did not come is no number. */
export type Claim = Omit<RefundDetail, "refundStatus" | "distribution" | "compensation"> & {
  refundStatus: string;
  distribution: string;
  compensation: number;
};

export const blankClaim: Claim = {
  refundId: "",
  refundStatus: "",
  approvedFlag: "Y",
  creationTime: 0,
  timeOut: 0,
  refuseRefundReason: "",

  orderId: "",
  payedTime: 0,
  distribution: "",
  payMethod: "online",
  detailId: "",
  productCode: "",
  colorCode: "",
  name: "",
  styleText: "",
  sizeText: "",
  unitPrice: Number.NaN,
  lastPrice: Number.NaN,
  quantity: 0,
  deliveryNum: 0,

  reason: "",
  returnQuantity: 0,
  refundAmount: Number.NaN,
  compensation: Number.NaN,
  refundDesc: "",
  paths: [""],

  returnNum: 0,
  returnMoney: Number.NaN,
  maxCompensateRation: Number.NaN,
  freight: 0,
  isFreightFlag: "Y",

  returnWay: "",
  isReasonFreight: "",
  refundReceiver: "",
  address: { displayName: "", provinces: "", address: "", businessHours: "", contactNumber: "" },
  logisticsCompanies: "",
  logisticsNumber: "",

  ...unknownPayee,
  refundMethod: "",
  passportDate: 0,
};
