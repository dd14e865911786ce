/*
 * Sets up the window around the failure screen, whose way back is leaveFailure with "goRoot".
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/order_payment_fail";
import { leaveFailure } from "./leaveFailure";

windowPage({ title: t.payment_title_fail, report: t.payment_fail, back: () => leaveFailure("goRoot"), personal: true });
