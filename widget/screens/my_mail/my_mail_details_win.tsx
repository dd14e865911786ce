import { t } from "../../script/texts/fixed/member";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.mail_system, report: false, frame: { name: "my_mail_details" } });
