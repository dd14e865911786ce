/** Who is signed in: the shop knows the login, the host the membership. */

import { signal } from "@preact/signals";
import { app } from "../../script/app";
import { filled } from "../../script/backend/filled";
import { testjiami } from "../../script/cipher";
import { onSignIn, signedIn } from "../../script/session";
import { readUser } from "../../shop/account/user";
import { showRatingPopup } from "../../shop/stores/showRatingPopup";
import { reading } from "../../ui/loading/reading";
import { slideIn } from "./afterAppearing";

/** The customer sees the card before being asked anything. */
const beforeRating = 1000;

/** A visitor is asked to sign in by the window as it opens, and not again when the customer has just signed out. */
export const user = reading(async () => {
  const read = signedIn() ? await readUser() : undefined;
  const enciphered = testjiami(read?.mobileNumber);
  if (enciphered) app.shared.set("UserPhoneNumber", enciphered);
  return read;
});

export const membership = signal<{ memberid: string; VersionName: string }>();

app.events.on("loginfoSuccess", (sent) => {
  const { type, sid, memberid, VersionName } = filled({ type: "", sid: "", memberid: "", VersionName: "" }, sent);
  if (type !== "1" || !signedIn()) return;
  app.shared.set("sid", sid);
  app.shared.set("memberid", memberid);
  membership.value = { memberid, VersionName };
  setTimeout(showRatingPopup, beforeRating);
});
setTimeout(() => app.host("getLogInfo"), slideIn);

onSignIn(() => app.host("getLogInfo"));
