import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/after_sales";
import { windowPage } from "../../script/windowPage";

app.on("appear", () => app.events.send("afterSalesDetailsBack"));
// Whoever sends it: the back key on a record takes the application beneath along.
app.events.on("closePhotoBrowser", () => app.close());

windowPage({
  title: t.title,
  // An open photo has taken the key before it comes here.
  back: (by) => (by === "key" ? app.events.send("closePhotoBrowser") : app.close()),
});
