/*
 * Sets up the voucher window and sends "pickPoofOperation" whenever it appears, the event that the
 * list's reloadMark also listens for.
 */
import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/pick_proof";

app.on("appear", () => app.events.send("pickPoofOperation"));

windowPage({ title: t.pick_proof, start: "readSiteData", report: { start: t.pick_proof, end: t.pick_proof_page } });
