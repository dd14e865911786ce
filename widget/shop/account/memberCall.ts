import { app } from "../../script/app";
import type { Endpoint } from "../../script/endpoint";
import { type FullReply, newDataRequest } from "../../script/requests";
import { settings } from "../../script/settings";
import { buildSign } from "./digests";

/** What the member service answers; `result` 0 means done. */
export interface MemberReply {
  result: string | number;
  message: string;
  accesstoken?: string;
  userInfo?: { memberid: string };
  /** Of a slider challenge. */
  key?: string;
  registertoken?: string;
}

/** A signed call. The shop's token takes no part in it, and only status 200 is an answer. */
export async function memberCall(
  endpoint: Endpoint<"member">,
  body: object,
): Promise<FullReply<MemberReply> | undefined> {
  const platform = app.device.system === "ios" ? "iphone" : "android";
  const time = String(Math.floor(Date.now() / 1000));
  const reply = await newDataRequest<MemberReply>(endpoint, {
    body,
    auth: false,
    reply: "full",
    headers: {
      platform,
      macAddress: "",
      time,
      sign: buildSign(platform, "", time, settings.SHOP_MEMBER_APP_SECRET),
      appKey: settings.SHOP_MEMBER_APP_KEY,
    },
  });
  return reply?.statusCode === 200 ? reply : undefined;
}
