/** Has the host ask for a rating of the app: seldom, and only of a customer who has ordered lately. */
import { app } from "../../script/app";
import type { Endpoint } from "../../script/backend/endpoint";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { oneAtATime } from "../../script/oneAtATime";
import { signedIn } from "../../script/session";

const quietTime = 90 * 24 * 60 * 60 * 1000;
/** Counts as the last time on a device that has never asked. */
const longAgo = 1597823343000;

/** The customer reads on meanwhile: no cover takes their taps. */
async function says(endpoint: Endpoint<"gateway">, body?: object): Promise<string | undefined> {
  const reply = await newDataRequest(endpoint, { body, overlay: "none", refused: "return" });
  return reply?.success ? reply.msgCode : undefined;
}

async function askIfDue(): Promise<void> {
  if ((await says(api.selectAppOrder)) !== "Y") return;
  if ((await says(api.selectAppIsOpenScoreWindow)) !== "N") return;
  app.host("showRatingPop");
  if ((await says(api.addAppIsOpenScoreWindow, {})) === "Y") app.shared.set("showRatingTime", Date.now());
}

export const showRatingPopup = oneAtATime(async () => {
  const last = Number(app.shared.get("showRatingTime")) || longAgo;
  if (signedIn() && Date.now() - last > quietTime) await askIfDue();
});
