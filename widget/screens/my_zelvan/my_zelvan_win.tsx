import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/my_zelvan";
import { afterAppearing } from "./afterAppearing";

windowPage({ title: "", start: "full", report: { end: t.title } });
app.host("preloadMenu");
afterAppearing(() => app.host("TdPageStart", { pageName: t.title }));
