import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/pick_proof_details";
import { windowPage } from "../../script/windowPage";

windowPage({
  title: t.pick_proof_details,
  start: "full",
  back() {
    app.events.send("pickProofDetailsBack");
    app.close();
  },
});
