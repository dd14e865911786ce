/*
 * Sets up the personal window that is titled for express delivery.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/order_details_stage2";

windowPage({ title: t.order_details_express_delivery, personal: true });
