import type { ReplyEnvelope } from "../../records/envelope";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { tellChange } from "../../script/page/changes";
import { t as requests } from "../../script/texts/fixed/requests";

export interface RedeemTexts {
  input_redeem_code: string;
  exchange_success: string;
}

/** The key of the slider check that a refusal asks for; "" if it asks for none. */
export const challengeKey = ({ resp }: ReplyEnvelope) => filled({ key: "" }, resp[0]).key;

/** Turns a promo code, sent as it was typed, into a coupon of the customer. Without a reply there is no `refusal`. */
export async function redeemCode(
  code: string,
  t: RedeemTexts,
): Promise<{ done: boolean; refusal?: string; key?: string }> {
  if (!code) return { done: false, refusal: t.input_redeem_code };
  tellChange("coupons");
  const reply = await newDataRequest(api.exchangeCoupon, { path: code, refused: "return" });
  if (!reply) return { done: false };
  if (!reply.success) return { done: false, refusal: reply.msg || requests.request_error, key: challengeKey(reply) };
  app.toast(t.exchange_success);
  return { done: true };
}
