import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/fixed/login";

// The host opens this window and closes it again, whatever way the customer takes out.
windowPage({ title: "", report: false, arrow: t.cancel, back: () => app.host("cancelLogin") });
app.on("appear", () => app.events.send("loginViewAppear"));
