/*
 * Frames the checkout in a window whose title starts with the fixed text and changes with each
 * `changeTitle` message.
 */
import { signal } from "@preact/signals";
import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/settlement_stage2";

const title = signal(t.title);
app.messages.on("changeTitle", (told) => {
  title.value = told.title;
});

windowPage({ title, report: "二阶段合并支付结算页", personal: true });
