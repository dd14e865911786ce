/** The store chooser's header: it names the region, and a tap on it picks another. */
import { signal } from "@preact/signals";
import type { AreaNode } from "../../records/site";
import { app } from "../../script/app";
import * as api from "../../script/backend/dataFiles";
import type { Messages } from "../../script/contracts/events";
import { windowPage } from "../../script/page/windowPage";
import { t as fixed } from "../../script/texts/fixed/stores";
import { t } from "../../script/texts/ru_RU/near_store";
import { leaveMap } from "../../shop/map/leaveMap";
import { locationGate } from "../../shop/map/locationGate";
import { pickRegion } from "../../shop/regions/pickRegion";
import { storeAreas } from "../../shop/regions/regionFiles";
import { areaTree, namesOf } from "../../shop/regions/regions";

const { provinceCode, cityCode } = app.params("near_store_win");
const title = signal(t.title);

/**
 * The names change from call to call, but `pCode` and `cCode` stay those that the opener passed
 * in, even if the place found lies elsewhere.
 */
function announceRegion(province = "", city = ""): void {
  const opener = { pCode: provinceCode, cCode: cityCode };
  app.events.send("unifiedData_near_store", { province, city, ...opener, aCode: "", pcaData: "" });
}

async function loadAreas(): Promise<AreaNode[] | undefined> {
  const found = await storeAreas(api.queryStoreCity);
  // An empty file counts as a failed one: undefined is what makes the next tap load again.
  if (!found?.length) return void app.toast(t.Access_to_regional_fail);
  // Codes that yield no name leave the general title standing.
  const names = provinceCode ? namesOf(found, [provinceCode, cityCode]).filter(Boolean) : [];
  if (names.length > 0) title.value = names.join("\u00a0");
  announceRegion();
  return found;
}

/**
 * The promise is kept, not its result, so that the listener below and an early tap wait for the
 * same load.
 */
let areas = loadAreas();
// `start` in the frame sends this once the device has answered. Waiting for `areas` puts this
// announcement after the one with empty names in `loadAreas`, which would otherwise overwrite the
// place found.
app.events.next("amapGetLocation").then(async ({ defaultProvince, defaultCity }) => {
  if (await areas) announceRegion(defaultProvince, defaultCity);
});

async function chooseRegion(): Promise<void> {
  // A file that did not come is asked for again at each tap.
  areas = areas.then((found) => found ?? loadAreas());
  // `areas` was replaced before this wait, so a second tap meanwhile chains onto the first one's
  // retry and starts a load of its own only if that fails too.
  const found = await areas;
  if (!found) return;
  const texts = { ok: t.done, cancel: t.cancel, failed: fixed.no_picker };
  // A cancelled picker gives undefined, hence no province and no city, and the title and list stay
  // as they were.
  const [province, city] = (await pickRegion({ tree: areaTree(found), columns: 2, ...texts })) ?? [];
  if (!province || !city) return;
  title.value = `${province.name}\u00a0\u00a0${city.name}`;
  picked = { provinceId: province.id, cityId: city.id, province: province.name, city: city.name, area: "" };
  app.messages.send("nearStoreEvent", picked);
}

/** The frame may open after the pick, and says when it listens. */
let picked: Messages["nearStoreEvent"] | undefined;
// A pick made while the frame was still loading was sent to nobody; this sends it again. Without a
// pick nothing goes out, and the frame shows the opener's city.
app.messages.on("nearStoreReady", () => picked && app.messages.send("nearStoreEvent", picked));

windowPage({ title, report: t.title, onTitle: chooseRegion, gate: locationGate, back: leaveMap, personal: true });
