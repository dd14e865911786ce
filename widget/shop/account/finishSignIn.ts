import { app } from "../../script/app";
import { keepToken } from "../../script/session";
import { t } from "../../script/texts/fixed/login";
import type { MemberReply } from "./memberCall";

type SignedInBy =
  | { by: "code" }
  | {
      by: "password" | "registration";
      /** Ten digits. */
      phone: string;
      password: string;
      /** The host keeps this very pair already. */
      kept?: boolean;
    };

async function pairToKeep(how: SignedInBy) {
  const keep = how.by !== "code" && (how.kept || (await app.confirm(t.save_password, [t.yes, t.no])) === 0);
  return keep ? { phoneNum: how.phone, phonePwsd: how.password } : { phoneNum: "", phonePwsd: "" };
}

/**
 * Keeps the session that the member service has opened, and tells the host, which closes the sign-in and goes on. The
 * host may keep phone and password too, if the customer agrees.
 */
export async function finishSignIn(reply: MemberReply, how: SignedInBy): Promise<void> {
  const { accesstoken, body, userInfo } = reply;
  const { ec_token = "", env = "" } = reply.headers;
  if (!ec_token) return app.toast(t.connection_failed);

  if (how.by === "code") app.toast(reply.message);
  if (how.by === "registration") app.toast(t.new_password_set);
  keepToken(ec_token);
  // After the other two the route comes with the host's answer.
  if (how.by === "password") app.shared.set("env", env);
  app.shared.set("accesstoken", accesstoken);
  app.shared.set("memberid", userInfo.memberid);

  app.host(how.by === "registration" ? "registerSuccess" : "newLoginSuccess", {
    accesstoken,
    ec_token,
    ...(how.by === "password" ? { body, env } : { env, body }),
    ...(await pairToKeep(how)),
  });
}
