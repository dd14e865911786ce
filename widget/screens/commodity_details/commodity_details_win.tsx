import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/commodity_details";
import { windowPage } from "../../script/windowPage";

windowPage({
  title: t.title,
  start: "full",
  back(by) {
    app.close();
    // Product pages further down may show a stock or a store that has changed meanwhile.
    if (by === "arrow") app.events.send("fromStore");
  },
});
