/** Questions to the host app and to screens that choose something for the one that opened them. */
import type { Key, Payload } from "../../runtime";
import { app } from "./app";
import type { AppEvents } from "./contracts/events";
import type { HostEvents } from "./contracts/hostAnswers";
import type { HostRequests } from "./contracts/hostRequests";
import type { Pages } from "./contracts/pages";

/** Request → the event that answers it. */
const answers = {
  requestECId: "ECIdSuccess",
  getLogInfo: "loginfoSuccess",
  sitePointH5: "siteInfo",
  LocationPermissions: "LocationPermissionsInfo",
  openGps: "openGpsInfo",
  SaveCameraPermissions: "SaveCameraPermissionsInfo",
  isCarriedCart: "CarriedCartBack",
  goMenu: "loginOutFromiOS",
} satisfies Partial<Record<Key<HostRequests>, Key<HostEvents>>>;

type Question = Key<typeof answers>;

/** Asks the host and takes its first answer. Without one the question stays open, and so does the page. */
export function ask<Q extends Question>(
  request: Q,
  ...payload: Payload<HostRequests[Q]>
): Promise<HostEvents[(typeof answers)[Q]]> {
  const answer = app.events.next(answers[request]);
  app.host(request, ...payload);
  return answer;
}

/**
 * Whether the customer lets us use this; "album" is the camera too. A page need not ask: `app.takePhoto` and the like do
 * it themselves. It asks here as well where the host expects the question, which it does on Android alone.
 */
export async function permitted(what: "location" | "gps" | "album"): Promise<boolean> {
  if (app.device.system === "ios") return true;
  switch (what) {
    case "location":
      return (await ask("LocationPermissions")).LocationPermissions === "true";
    case "gps":
      return (await ask("openGps")).isopenGps === "true";
    case "album":
      return (await ask("SaveCameraPermissions")).SaveCameraPermissions === "true";
  }
}

/** Opens a screen that chooses and gives its first answer, or nothing when the customer comes back without one. */
export function choose<P extends Key<Pages>, A extends Key<AppEvents>>(
  page: P,
  params: Pages[P],
  answer: A,
  how?: { as?: string },
): Promise<AppEvents[A] | undefined> {
  return new Promise((resolve) => {
    const end = (value: AppEvents[A] | undefined) => {
      for (const off of listeners) off();
      resolve(value);
    };
    const listeners = [app.events.on(answer, end), app.on("appear", () => end(undefined))];
    app.open(page, params, how);
  });
}

/** Has the host show a web page in a screen of its own. */
export const openInHost = (webUrl: string, title = "") => app.host("GoNativeWeb", { webUrl, type: 63, title });
