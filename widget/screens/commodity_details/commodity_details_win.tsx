import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/commodity_details";

windowPage({
  title: t.title,
  start: "readSiteData",
  back(by) {
    app.close();
    // Product pages further down may show a stock or a store that has changed meanwhile.
    if (by === "arrow") app.events.send("fromStore");
  },
});
