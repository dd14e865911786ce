/*
 * Opens the window, requires a sign-in unless the app has been restarted, closes on `popToRoot`,
 * and tells the host of the page start after it has appeared.
 */
import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { requireSignIn } from "../../script/session";
import { t } from "../../script/texts/ru_RU/my_zelvan";
import { afterAppearing } from "./afterAppearing";

windowPage({ title: "", start: "readSiteData", report: { end: t.title } });
if (!app.restarted) requireSignIn();
// After a sign-out, when the frame is starting afresh.
app.events.on("popToRoot", () => app.close());
app.host("preloadMenu");
afterAppearing(() => app.host("TdPageStart", { pageName: t.title }));
