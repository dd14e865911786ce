import { t } from "../../script/texts/ru_RU/whole_cancel_order";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.title, start: "short", report: { end: "整单取消" } });
