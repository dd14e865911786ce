/** What a window does first when the host may have opened it: take over the session and refresh the site's data. */
import type { FeatureSwitches, PicturePathInfo } from "../../records/site";
import { app } from "../app";
import { siteData } from "../backend/siteData";
import type { LaunchParams } from "../contracts/pages";
import { announceToken, keepToken, leave } from "../session";

/**
 * What the host gave along; only a launch with `ecid` says anything about the session. A page that is loaded again still
 * has the parameters of its launch, but the session may be another one by now.
 */
export function takeSession({ ecid, env, lan }: LaunchParams): void {
  if (app.restarted) return;
  // She has tapped something that opens this window: it may ask her to sign in, also right after a sign-out.
  app.shared.remove("signedOutAt");
  if (ecid === undefined) return;
  if (ecid) keepToken(ecid);
  if (env === undefined) app.shared.remove("env");
  else app.shared.set("env", env);
  if (lan) app.texts.set("language", lan);
  announceToken();
}

/** Start-up of most windows that the host opens. On Android it tells the newest token by `ECIdSuccess`. */
export function saveToeknAndEnv(launch: LaunchParams): void {
  takeSession(launch);
  if (launch.ecid !== undefined && app.device.system === "android") app.host("requestECId");
  void storeSiteData();
}

/** Start-up of the order windows: the host confirms the session itself. An empty token ends the one that is stored. */
export function confirmSession(launch: LaunchParams): void {
  takeSession(launch);
  if (launch.ecid === "" && !app.restarted) leave();
  app.host("RequestLogin");
}

/** The files come on their own: one that is late or missing holds up nothing of the other. */
export async function storeSiteData(): Promise<void> {
  await Promise.all([siteData.switchesAtStart().then(storeSwitches), siteData.pictures().then(storePicturePath)]);
}

/** The start page leaves stores and styling as they are, and offers the pick points whatever the site says. */
export async function storeRootSiteData(): Promise<void> {
  const switches = siteData.switchesAtStart().then((file) => {
    storeCommonSwitches(file);
    app.shared.set("pickUpPointSwitch", "Y");
  });
  await Promise.all([switches, siteData.pictures().then(storePicturePath)]);
}

function storeSwitches(switches: FeatureSwitches | undefined): void {
  storeCommonSwitches(switches);
  for (const key of ["storePickUpSwitch", "pickUpPointSwitch", "stylingBookSwitch"] as const) {
    app.shared.set(key, switches?.[key] || "N");
  }
}

function storeCommonSwitches(switches: FeatureSwitches | undefined): void {
  for (const key of ["isBigPromotion", "isPeakPromotion", "isColorSwitch"] as const) {
    const value = switches ? switches[key] : "N";
    if (value) app.shared.set(key, value);
    else app.shared.remove(key);
  }
  app.shared.set("caseServiceSwitch", switches?.caseServiceSwitch || "Y");
  app.shared.set("newMemberSwitch", switches?.newMemberSwitch || "N");
}

function storePicturePath(pictures: PicturePathInfo | undefined): void {
  if (pictures?.picturePath) app.shared.set("picPath", pictures.picturePath);
}
