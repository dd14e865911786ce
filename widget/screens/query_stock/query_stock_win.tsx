import { t } from "../../script/texts/fixed/stores";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.in_stores, report: false });
