import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/evaluate";
import { windowPage } from "../../script/windowPage";

app.events.on("closePhotoBrowser", () => app.close());

windowPage({
  title: t.title,
  // An open photo has taken the key before it comes here.
  back: (by) => (by === "key" ? app.events.send("closePhotoBrowser") : app.close()),
});
