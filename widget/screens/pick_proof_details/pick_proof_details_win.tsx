/*
 * Opens the titled window and, on the way back, sends an event before it closes.
 */
import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/pick_proof_details";

windowPage({
  title: t.pick_proof_details,
  personal: true,
  start: "readSiteData",
  back() {
    app.events.send("pickProofDetailsBack");
    app.close();
  },
});
