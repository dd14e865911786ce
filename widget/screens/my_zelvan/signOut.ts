/** The end of a session. The host closes the member centre afterwards, by `popToRoot`. */
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { oneAtATime } from "../../script/oneAtATime";
import { leave, signedIn } from "../../script/session";
import { withoutWayBack } from "../../script/withoutWayBack";

const tellHost = () => app.host("goMenu", { title: "退出登录" });

/** The pages beneath don't ask her at once to sign in again. */
function leaveForGood(): void {
  app.shared.set("signedOutAt", Date.now());
  leave();
}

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
    // Not awaited: the request has read the token before `leave` removes it.
    revoked();
    leaveForGood();
  }
  asked = false;
});

/** For so many ms a second tap is ignored. Not until the host answers, for it may never do so. */
const doubleTap = 1000;

/** The host asks the customer first. */
async function signOutOnIos(): Promise<void> {
  asked = true;
  tellHost();
  await Promise.race([app.events.next("loginOutFromiOS"), new Promise((rested) => setTimeout(rested, doubleTap))]);
}

/** No question is asked. The page can't be left meanwhile: only it tells the host and clears the storage. */
async function signOutOnAndroid(): Promise<void> {
  if (!(await withoutWayBack(revoked))) return;
  tellHost();
  leaveForGood();
}

export const signOut = oneAtATime(app.device.system === "ios" ? signOutOnIos : signOutOnAndroid);
