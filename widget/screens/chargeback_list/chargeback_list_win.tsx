/*
 * Starts the window page of the returns list, reading site data first.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/chargeback_list";

windowPage({ title: t.salse_return, start: "readSiteData" });
