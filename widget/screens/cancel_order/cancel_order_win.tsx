/*
 * Starts the cancellation window page with sign-in confirmation and an end report.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/cancel_order";

windowPage({ title: t.title, start: "confirmSignIn", report: { end: "cancel_order" }, personal: true });
