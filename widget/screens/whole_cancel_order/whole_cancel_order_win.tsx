/*
 * Starts the personal window for cancelling a whole order, beginning with `confirmSignIn`.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/whole_cancel_order";

windowPage({ title: t.title, start: "confirmSignIn", report: { end: "整单取消" }, personal: true });
