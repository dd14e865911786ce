import type { ChannelReply, PaymentChannel } from "../../records/payments";
import { filled } from "../../script/backend/filled";

export type Channel = "wechat" | "unionpay" | "applepay" | "alipay" | "cmb" | "vorn";

/** Apple Pay has no code: it comes with UnionPay, where the device can. */
const channelsByCode = new Map<string, Channel>([
  ["WECHATPAY", "wechat"],
  ["UNIONPAY", "unionpay"],
  ["ALIPAY", "alipay"],
  ["CMB", "cmb"],
  ["VORNPAY", "vorn"],
]);

const blankHead: ChannelReply[0] = { paymentSuccessed: "N" };
const blankEntry: PaymentChannel = { paymentType: "", visibleFlag: "N" };

const getPayTypeId = ({ paymentType, visibleFlag }: PaymentChannel) =>
  visibleFlag === "Y" ? channelsByCode.get(paymentType) : undefined;

/** The channels to show, in their order. One that the customer can't see is never chosen for them. */
export function channelOffer([head, list]: unknown[]): { offered: Channel[]; preselected: Channel | undefined } {
  const entries = filled([blankEntry], list).map(getPayTypeId);
  return {
    offered: [...new Set(entries)].filter((channel) => channel !== undefined),
    preselected: filled(blankHead, head).paymentSuccessed === "Y" ? entries[0] : undefined,
  };
}
