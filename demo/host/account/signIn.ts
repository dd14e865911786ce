/** The circle of signing in and out: the module's screens ask the customer, the host keeps the result and tells all. */
import type { SignInNotice } from "../../../widget/script/contracts/hostRequests";
import { tellBackend } from "../backend";
import { backBeneath, openWindow, openWindows, tell } from "../phone/phone";
import { clearSession } from "./moduleSession";
import { endSession, keepPair, keptPair, type Session, session, startSession } from "./session";

const signInPages = ["login_win", "login_cmc_win", "register_win", "forgetpswd_win", "setPswd_win"];

/** However many pages ask, one sign-in opens. They ask without a session, or with one that the shop has ended. */
export function askSignIn(): void {
  endSession();
  if (openWindows().some((window) => window.page === "login_win")) return;
  openWindow("login_win", keptPair());
}

export const leaveSignIn = (): void => backBeneath(signInPages);

/** The pages hear of the new session before the window beneath the sign-in shows again. */
function tellSession({ ectoken, env }: Session): void {
  tell("LoginSuccess", { ectoken, env });
  const [root] = openWindows();
  if (root?.page === "near_storeList_win") tell("freshNearStore", { ectoken, env });
  leaveSignIn();
}

function memberOf(body: unknown): string {
  const { userInfo } = body as { userInfo?: { memberid?: unknown } };
  return String(userInfo?.memberid ?? "");
}

export function takeSignIn(notice: SignInNotice): void {
  const started = { ectoken: notice.ec_token, env: notice.env || "idc", member: memberOf(notice.body) };
  startSession(started);
  if (notice.phoneNum && notice.phonePwsd) keepPair(notice.phoneNum, notice.phonePwsd);
  tellSession(started);
}

/** For a page that only wants to know whose session it is. */
export function confirmSignIn(): void {
  const known = session();
  if (known) tell("LoginSuccess", { ectoken: known.ectoken, env: known.env });
  else askSignIn();
}

/** Signs a demo customer in without the screens. */
export async function signInAs(phone: string): Promise<void> {
  const { ectoken, env, member } = await tellBackend("token", { phone });
  const started = { ectoken, env, member };
  startSession(started);
  tellSession(started);
}

export function signOut(): void {
  endSession();
  tell("popToRoot");
}

/** Signs out without the module's own way there. */
export function signOutHere(): void {
  endSession();
  // A closed module hears nothing.
  if (openWindows().length > 0) tell("LoginSuccess", { env: "idc" });
  else clearSession();
}
