import { app } from "../../script/app";
import * as api from "../../script/endpoints";
import { newDataRequest } from "../../script/requests";

export interface RedeemTexts {
  input_redeem_code: string;
  exchange_success: string;
}

/** Turns a promo code, sent as it was typed, into a coupon of the customer. Gives back why not; "" when it is done. */
export async function redeemCode(code: string, t: RedeemTexts): Promise<string> {
  if (!code) return t.input_redeem_code;
  const reply = await newDataRequest(api.exchangeCoupon, { path: code, refused: "return" });
  if (reply?.success) app.toast(t.exchange_success);
  return reply?.success === false ? reply.msg : "";
}
