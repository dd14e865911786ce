/** The end of a session. The host closes the member centre afterwards, by `popToRoot`. */
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import type { HostEvents } from "../../script/contracts/hostAnswers";
import { leave } from "../../script/session";

const tellHost = () => app.host("goMenu", { title: "退出登录" });

/** Any reply counts, whatever it says. */
async function revoked(): Promise<boolean> {
  const body = { logoutClientName: "APP-Userloginout" };
  return (await newDataRequest(api.revokeToken, { body, reply: "text" })) !== undefined;
}

let stopListening: (() => void) | undefined;

async function takeAnswer({ isOut }: HostEvents["loginOutFromiOS"]): Promise<void> {
  if (isOut !== "true") return stopListening?.();
  // The request takes the token along before it is gone.
  const revocation = revoked();
  leave();
  if (await revocation) leave();
}

/** On iOS the host asks the customer first; on Android nobody does, and the host hears of it last. */
export async function signOut(): Promise<void> {
  if (app.device.system === "ios") {
    stopListening = app.events.on("loginOutFromiOS", takeAnswer);
    tellHost();
  } else if (await revoked()) {
    tellHost();
    leave();
  }
}
