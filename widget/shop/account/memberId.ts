import { app } from "../../script/app";
import { ask } from "../../script/host";
import { signedIn } from "../../script/session";

/** Our own sign-in stores the member's id. After one on the host's screens only the host knows it. */
export async function memberId(): Promise<string> {
  const stored = app.shared.get("memberid");
  if (stored || !signedIn()) return stored ?? "";
  const { type, memberid } = await ask("getLogInfo");
  if (type !== "1" || !signedIn()) return "";
  app.shared.set("memberid", memberid);
  return memberid;
}
