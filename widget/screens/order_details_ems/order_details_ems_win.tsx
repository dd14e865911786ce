import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/order_details_ems";
import { windowPage } from "../../script/windowPage";

/** The order is being placed: nobody leaves without its answer. */
let held = false;
app.messages.on("popOpen", () => {
  held = true;
});
app.messages.on("popClose", () => {
  held = false;
});

windowPage({
  title: t.order_details_express_delivery,
  back: () => {
    if (!held) app.close();
  },
});
