import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/my_zelvan";
import { windowPage } from "../../script/windowPage";
import { afterAppearing } from "./afterAppearing";

windowPage({ title: "", start: "full", report: { end: t.title } });
app.host("preloadMenu");
afterAppearing(() => app.host("TdPageStart", { pageName: t.title }));
