/*
 * Sets up the record's window and listens for `closePhotoBrowser`, on which it goes back by way of
 * leaveRecord. The window's key only sends that event, so a key press and another sender share one
 * way out.
 */
import { app } from "../../script/app";
import { goBack } from "../../script/page/wayBack";
import { t } from "../../script/texts/ru_RU/see_after_sales_only_refund";
import { leaveRecord } from "../../shop/aftersales/record/leaveRecord";
import { recordWindow } from "../../shop/aftersales/record/recordWindow";

// Whoever sends it, as with the application.
app.events.on("closePhotoBrowser", () => goBack(() => leaveRecord("after_sales_win")));

recordWindow({
  title: app.params("see_after_sales_only_refund_win").refundType || t.title,
  report: t.title,
  form: "after_sales_win",
  onKey: () => app.events.send("closePhotoBrowser"),
});
