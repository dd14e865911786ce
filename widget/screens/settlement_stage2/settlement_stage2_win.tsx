import { signal } from "@preact/signals";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/settlement_stage2";
import { windowPage } from "../../script/windowPage";

const title = signal(t.title);
app.messages.on("changeTitle", (told) => {
  title.value = told.title;
});

windowPage({ title, report: "二阶段合并支付结算页" });
