import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/near_storeList";
import { windowPage } from "../../script/windowPage";

const { hideBack } = app.params("near_storeList_win");

windowPage({ title: t.title, start: "full", ...(hideBack === "Y" && { arrow: false }) });
app.host("preloadMenu");
