import { t } from "../../script/texts/fixed/member";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.mail, report: false });
