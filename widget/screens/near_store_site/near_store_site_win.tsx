import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/near_store_site";
import { windowPage } from "../../script/windowPage";
import { locationGate } from "../../shop/stores/locationGate";

windowPage({ title: "", report: t.title, gate: async () => (await app.mayLocate(false)) || locationGate() });
