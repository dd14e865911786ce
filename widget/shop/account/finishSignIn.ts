import { app } from "../../script/app";
import type { FullReply } from "../../script/requests";
import { accept } from "../../script/session";
import { t } from "../../script/texts/fixed/login";
import type { MemberReply } from "./memberCall";

interface SignedInWith {
  /** Ten digits. */
  phone: string;
  /** None when a code proved the phone. */
  password?: string;
  /** The host keeps this very pair already. */
  kept?: boolean;
}

/**
 * Keeps the session that the member service has opened, and tells the host, which closes the sign-in and goes on. The
 * host may keep phone and password too, if the customer agrees.
 */
export async function finishSignIn(reply: FullReply<MemberReply>, typed: SignedInWith): Promise<void> {
  const { ec_token = "", env = "" } = reply.headers;
  if (!ec_token) return app.toast(t.connection_failed);

  const { accesstoken = "", userInfo } = reply.body;
  accept({ ectoken: ec_token, env });
  app.shared.set("accesstoken", accesstoken);
  if (userInfo) app.shared.set("memberid", userInfo.memberid);

  const { phone, password = "", kept = false } = typed;
  const keep = password !== "" && (kept || (await app.confirm(t.save_password, [t.yes, t.no])) === 0);
  app.host("newLoginSuccess", {
    accesstoken,
    ec_token,
    body: reply.body,
    env,
    phoneNum: keep ? phone : "",
    phonePwsd: keep ? password : "",
  });
}
