/** Calls of the member service. They are signed with a secret; the shop's token takes no part in them. */
import { app } from "../../script/app";
import type { Endpoint } from "../../script/backend/endpoint";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { type FullReply, newDataRequest } from "../../script/backend/requests";
import { settings } from "../../script/settings";
import { t } from "../../script/texts/fixed/requests";
import { withoutWayBack } from "../../script/withoutWayBack";
import { buildSign } from "./digests";

/** `result` "0" means done, of a slider challenge "200"; `key` is that challenge's. */
const blank = { result: "", message: "", key: "", registertoken: "", accesstoken: "", userInfo: { memberid: "" } };

export type MemberReply = typeof blank & FullReply<object>;

/** Of these only the body counts, and they fail as the shop's own requests do. */
const bodyAlone: Endpoint[] = [api.checkhk, api.getvalidatecode, api.forgetPassword];

export const platform = app.device.system === "ios" ? "iphone" : "android";

export const secondsNow = () => Math.floor(Date.now() / 1000);

/** The reply, whatever its status. */
export async function signedCall(
  endpoint: Endpoint<"member">,
  body: object,
  seconds: number,
): Promise<MemberReply | undefined> {
  const time = String(seconds);
  const sign = buildSign(platform, "", time, settings.SHOP_MEMBER_APP_SECRET);
  const headers = { platform, macAddress: "", time, sign, appKey: settings.SHOP_MEMBER_APP_KEY };
  const call = { body, auth: false, headers };

  if (bodyAlone.includes(endpoint)) {
    const answer = await newDataRequest<object>(endpoint, { ...call, reply: "bare" });
    return answer && { ...filled(blank, answer), statusCode: 200, headers: {}, body: answer };
  }
  const whole = await newDataRequest<object>(endpoint, { ...call, reply: "full" });
  return whole && { ...filled(blank, whole.body), ...whole };
}

/** Only status 200 is an answer. */
export async function memberCall(endpoint: Endpoint<"member">, body: object): Promise<MemberReply | undefined> {
  const reply = await signedCall(endpoint, body, secondsNow());
  return reply?.statusCode === 200 ? reply : undefined;
}

/** The page can't be left meanwhile: the code would be spent, and nobody signed in. */
export const sendForm = (endpoint: Endpoint<"member">, body: object) =>
  withoutWayBack(() => memberCall(endpoint, body));

/** The header's value means nothing. */
export const demandsSlider = ({ headers }: MemberReply) => "slider" in headers;

export const showRefusal = ({ message }: MemberReply, ms?: number) => app.toast(message || t.request_error, { ms });
