/*
 * Sets up the order management window, starting with "readSiteData".
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/order_management";

windowPage({ title: t.order_management, start: "readSiteData" });
