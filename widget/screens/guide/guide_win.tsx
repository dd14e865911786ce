/** A web page to read under our own header: terms, guides of the web shop, a carrier's waybill. */
import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { settings } from "../../script/settings";

const { type, url = "", title = "" } = app.params("guide_win");

/** How the address is meant. */
const [waybill, faq] = [5, 8];

const kind = Number(type);
const whole = kind === waybill || kind === faq;

windowPage({
  title: kind === waybill ? "" : title,
  report: false,
  frame: {
    name: kind === faq ? "faq" : "guide",
    address: whole ? url : `${settings.SHOP_SERVER_H5}?h5Flag=true&type=${app.device.system}${url}`,
  },
});
