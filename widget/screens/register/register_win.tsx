/*
 * Sets up a window without a title and passes the register text as `report`.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/fixed/login";

windowPage({ title: "", report: t.register });
