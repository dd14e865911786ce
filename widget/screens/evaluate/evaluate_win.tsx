import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/evaluate";
import { windowPage } from "../../script/windowPage";

windowPage({
  title: t.title,
  back(by) {
    if (by === "key") app.events.send("closePhotoBrowser");
    app.close();
  },
});
