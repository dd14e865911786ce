/*
 * Sets up the window for a whole order's cancellation with windowPage itself, and leaves it
 * through leaveCancellation.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/see_whole_cancel_order";
import { leaveCancellation } from "../../shop/aftersales/forms/toOrderList";

windowPage({
  title: t.title,
  start: "confirmSignIn",
  report: { end: "see_whole_cancel_order" },
  back: leaveCancellation,
  personal: true,
});
