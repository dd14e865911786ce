/*
 * Checks which channels are offered, in what order, and when one is preselected.
 */
import { expect, test } from "vitest";
import { channelOffer } from "./channelOffer";

const shown = (paymentType: string) => ({ paymentType, visibleFlag: "Y" });
const hidden = (paymentType: string) => ({ paymentType, visibleFlag: "N" });

// Only the first entry of the list can be preselected. When it is unknown or hidden, the next one
// is offered but not chosen in its place.
test.each([
  ["the first is preselected", "Y", [shown("CMB"), shown("WECHATPAY")], ["cmb", "wechat"], "cmb"],
  ["only when the back end says so", "N", [shown("ALIPAY"), shown("UNIONPAY")], ["alipay", "unionpay"], undefined],
  ["an unknown first one", "Y", [shown("CHEQUE"), shown("VORNPAY")], ["vorn"], undefined],
  ["a hidden first one", "Y", [hidden("CMB"), shown("ALIPAY")], ["alipay"], undefined],
  ["no list", "Y", undefined, [], undefined],
])("%s", (_, paymentSuccessed, list, offered, preselected) => {
  expect(channelOffer([{ paymentSuccessed }, list])).toEqual({ offered, preselected });
});
