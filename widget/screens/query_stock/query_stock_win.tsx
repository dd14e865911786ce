/*
 * Sets up the window under the stores title, with `report` off.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/fixed/stores";

windowPage({ title: t.in_stores, report: false });
