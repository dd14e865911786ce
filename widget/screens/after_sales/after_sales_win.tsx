/*
 * Opens the photo form under its title and sends afterSalesDetailsBack whenever the window
 * appears.
 */
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/after_sales";
import { photoFormWindow } from "../../shop/photos/photoFormWindow";

app.on("appear", () => app.events.send("afterSalesDetailsBack"));
photoFormWindow(t.title);
