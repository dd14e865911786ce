import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/coupon";

/** Of the text that Android launches with, only the session is read. */
const fromRegister = app.device.system === "ios" && app.params("coupon_win").fromRegister;

windowPage({
  title: t.title,
  start: "readSiteData",
  back(by) {
    if (by === "arrow" && fromRegister) app.host("couponBack");
    app.close();
  },
});
