/** The switch that makes the next search start from the customer's position. */
import { computed, signal } from "@preact/signals";
import { app } from "../../script/app";
import { permitted } from "../../script/host";
import { whileCovered } from "../../script/page/loadingCover";
import { t } from "../../script/texts/fixed/stores";
import { t as product } from "../../script/texts/ru_RU/commodity_details";
import { devicePlace } from "../../shop/location/devicePlace";

const nowhere = { latitude: "", longitude: "" };

/** Empty texts while no position is held. */
export const origin = signal(nowhere);
export const nearMe = computed(() => origin.value !== nowhere);

async function allowed(): Promise<boolean> {
  if (app.device.system === "android") {
    const given = await permitted("location");
    if (!given) app.toast(product.seek_failed);
    return given;
  }
  if (await app.mayLocate(false)) return true;
  // The customer taps the switch again once they have given their leave.
  if ((await app.confirm(t.location_permission, [t.cancel, t.settings])) === 1) await app.mayLocate(true);
  return false;
}

export async function switchNearMe(): Promise<void> {
  if (nearMe.value) {
    origin.value = nowhere;
    return;
  }
  if (!(await allowed())) return;
  const place = await whileCovered(devicePlace);
  if (typeof place !== "object") return app.toast(product.seek_failed);
  origin.value = { latitude: String(place.latitude), longitude: String(place.longitude) };
}
