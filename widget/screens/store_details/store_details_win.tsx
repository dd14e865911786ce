import { t } from "../../script/texts/ru_RU/store_details";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.title, report: false });
