import { t } from "../../script/texts/ru_RU/cancel_order";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.title, start: "short", report: { end: "cancel_order" } });
