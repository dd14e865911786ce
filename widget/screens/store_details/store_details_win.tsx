/*
 * Starts the window page for a store's details, with reporting off.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/store_details";

windowPage({ title: t.title, report: false, personal: true });
