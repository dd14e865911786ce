/*
 * Sets up the mail window with its title and `report` off.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/fixed/member";

windowPage({ title: t.mail, report: false });
