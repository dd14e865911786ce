import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/settlement";
import { windowPage } from "../../script/windowPage";

app.on("appear", () => app.events.send("winappear"));
windowPage({ title: t.title, report: "结算页" });
