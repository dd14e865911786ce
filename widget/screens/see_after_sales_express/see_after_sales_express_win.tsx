/*
 * Hands the shared record window its settings; the title is the `refundType` passed in, or the
 * page's own text without one.
 */
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/see_after_sales_express";
import { recordWindow } from "../../shop/aftersales/record/recordWindow";

recordWindow({
  title: app.params("see_after_sales_express_win").refundType || t.page_title,
  report: t.title,
  form: "after_sales_win",
  onKey: () => app.events.send("closePhotoBrowser"),
});
