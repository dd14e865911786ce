/*
 * Sets up the window of the goods list, with a different start when the parameters have an ecid.
 */
import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/list_of_goods";

const fromHost = app.params("list_of_goods_win").ecid !== undefined;

windowPage({ title: t.title, ...(fromHost && { start: "readSiteData" }) });
