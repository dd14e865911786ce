import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/near_store_site";
import { windowPage } from "../../script/windowPage";
import { leaveMap } from "../../shop/stores/leaveMap";
import { locationGate } from "../../shop/stores/locationGate";

windowPage({
  title: "",
  report: t.title,
  gate: async () => (await app.mayLocate(false)) || locationGate(),
  back: (by) => (by === "arrow" ? app.close() : leaveMap()),
});
