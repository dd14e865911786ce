/** The switch that makes the next search start from the customer's position. */
import { signal } from "@preact/signals";
import { app } from "../../script/app";
import { permitted } from "../../script/host";
import { t } from "../../script/texts/fixed/stores";
import { devicePlace } from "../../shop/location/devicePlace";

const nowhere = { latitude: "", longitude: "" };

/** Empty texts while no position is held. */
export const origin = signal(nowhere);

/** The newest tap; nothing while the switch is off. */
let switchedOn: object | undefined;

async function allowed(): Promise<boolean> {
  if (app.device.system === "android") return permitted("location");
  if (await app.mayLocate(false)) return true;
  // The customer taps the switch again once they have given their leave.
  if ((await app.confirm(t.location_permission, [t.cancel, t.settings])) === 1) await app.mayLocate(true);
  return false;
}

export async function switchNearMe(): Promise<void> {
  if (switchedOn) {
    switchedOn = undefined;
    origin.value = nowhere;
    return;
  }
  if (!(await allowed())) return;
  const tap = {};
  switchedOn = tap;
  const place = await devicePlace();
  if (switchedOn !== tap || typeof place !== "object") return;
  origin.value = { latitude: String(place.latitude), longitude: String(place.longitude) };
}
