/*
 * Sets up the window round the store finder; a hideBack of "Y" from the opener takes its arrow
 * away.
 */
import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/near_storeList";
import { leaveMap } from "../../shop/map/leaveMap";

const { hideBack } = app.params("near_storeList_win");

windowPage({ title: t.title, start: "readSiteData", back: leaveMap, ...(hideBack === "Y" && { arrow: false }) });
app.host("preloadMenu");
