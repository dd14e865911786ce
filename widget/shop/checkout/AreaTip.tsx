import { signal } from "@preact/signals";
import { app } from "../../script/app";
import * as api from "../../script/backend/dataFiles";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { kAPP_AREA_VERSION } from "../../script/settings";
import { SafeHtml } from "../../ui/SafeHtml";
import { areaTipPath } from "./areaTipPath";

const tip = signal("");

/** Loads the tip, if the host app has stored the path of its text. */
async function loadTip(): Promise<void> {
  const path = areaTipPath(app.shared.get("areaTips")?.props?.[0]?.componentsPath);
  if (!path || kAPP_AREA_VERSION !== "1") return;
  const file = await newDataRequest(api.componentFile, { path, auth: false, overlay: "none" });
  tip.value = filled({ section01: { content: "" } }, file).section01.content;
}

loadTip();

/** The site's note on the area to which goods are delivered. */
export function AreaTip() {
  return tip.value ? <SafeHtml class="area-tip quiet" html={tip.value} /> : null;
}
