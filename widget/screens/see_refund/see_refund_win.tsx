/*
 * Sets up the window of a refund record, titled by the `refundType` passed in or else by its own
 * text.
 */
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/see_refund";
import { recordWindow } from "../../shop/aftersales/record/recordWindow";

recordWindow({
  title: app.params("see_refund_win").refundType || t.title,
  report: t.title,
  form: "apply_for_refund_win",
});
