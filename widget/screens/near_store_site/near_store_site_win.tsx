/*
 * Sets up the personal window of the pick-up map, which closes on the arrow and goes through
 * leaveMap on other ways back.
 */
import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/near_store_site";
import { leaveMap } from "../../shop/map/leaveMap";
import { locationGate } from "../../shop/map/locationGate";

windowPage({
  title: "",
  personal: true,
  report: t.title,
  // locationGate is asked only if the app may not locate yet.
  gate: async () => (await app.mayLocate(false)) || locationGate(),
  back: (by) => (by === "arrow" ? app.close() : leaveMap()),
});
