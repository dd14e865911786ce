import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/near_storeList";
import { windowPage } from "../../script/windowPage";
import { leaveMap } from "../../shop/stores/leaveMap";

const { hideBack } = app.params("near_storeList_win");

windowPage({ title: t.title, start: "full", back: leaveMap, ...(hideBack === "Y" && { arrow: false }) });
app.host("preloadMenu");
