/*
 * Sets up the window around the deleted orders.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/order_recovery";

windowPage({ title: t.order_recovery, start: "readSiteData" });
