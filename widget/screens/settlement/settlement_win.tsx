/*
 * Announces each appearance of the window to other pages and sets up its titled frame.
 */
import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/settlement";

app.on("appear", () => app.events.send("winappear"));
windowPage({ title: t.title, report: "结算页", personal: true });
