/** What the back end says of a payment that the module takes itself. */
import type { Flag } from "./envelope";

export interface OrderAmountInfo {
  /** The orders' amount in full. */
  account: number;
  isDepositSale: Flag;
  /** Of a pre-sale: whether its deposit or its balance is due. */
  salePhase: "FIRST_PHASE" | "SECOND_PHASE" | "";
  deposit: number;
  /** The balance, and what is added to it and taken off. */
  restAccount: number;
  freight: number;
  discount: number;
}

export interface PaymentChannel {
  paymentType: string;
  visibleFlag: Flag;
}

/** "Y" preselects the first of the channels. */
export type ChannelReply = [{ paymentSuccessed: Flag }, PaymentChannel[]];

export type WechatPrepay = Record<
  "appid" | "prepayid" | "partnerid" | "noncestr" | "timestamp" | "package" | "sign",
  string
>;

/** Comes without an envelope. */
export interface ApplePayReply {
  /** "00" when the transaction `tn` was set up. */
  respCode: string;
  tn: string;
}
