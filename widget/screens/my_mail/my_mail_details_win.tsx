/*
 * Sets up the system mail window and names its frame.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/fixed/member";

windowPage({ title: t.mail_system, report: false, frame: { name: "my_mail_details" } });
