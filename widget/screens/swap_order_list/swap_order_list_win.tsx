import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/swap_order_list";

/** The host's analytics hear of this page so much later than of the others. */
const reportDelay = 200;

app.on("appear", () => setTimeout(() => app.host("TdPageStart", { pageName: t.my_exchange }), reportDelay));
windowPage({ title: t.my_exchange, start: "readSiteData", report: { end: t.my_exchange } });
