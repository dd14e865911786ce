import { t } from "../../script/texts/fixed/login";
import { windowPage } from "../../script/windowPage";

windowPage({ title: "", report: t.register });
