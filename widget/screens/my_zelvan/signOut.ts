/** The end of a session. The host closes the member centre afterwards, by `popToRoot`. */
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { oneAtATime } from "../../script/oneAtATime";
import { leave, signedIn } from "../../script/session";

const tellHost = () => app.host("goMenu", { title: "退出登录" });

/** Any reply counts, whatever it says; and a token that the back end refuses is revoked already. */
async function revoked(): Promise<boolean> {
  const body = { logoutClientName: "APP-Userloginout" };
  const reply = await newDataRequest(api.revokeToken, { body, reply: "text", askSignIn: false });
  return reply !== undefined || !signedIn();
}

/** Whether the host was told of a tap and has not answered yet. */
let asked = false;

app.events.on("loginOutFromiOS", ({ isOut }) => {
  if (asked && isOut === "true") {
    // The request takes the token along before it is gone.
    revoked();
    leave();
  }
  asked = false;
});

/** The second touch of a double tap falls into this time. The answer is not waited for: it may never come. */
const doubleTap = 1000;

/** The host asks the customer first. */
async function signOutOnIos(): Promise<void> {
  asked = true;
  tellHost();
  await Promise.race([app.events.next("loginOutFromiOS"), new Promise((rested) => setTimeout(rested, doubleTap))]);
}

/** Nobody asks, and the host hears of it last. */
async function signOutOnAndroid(): Promise<void> {
  if (!(await revoked())) return;
  tellHost();
  leave();
}

export const signOut = oneAtATime(app.device.system === "ios" ? signOutOnIos : signOutOnAndroid);
