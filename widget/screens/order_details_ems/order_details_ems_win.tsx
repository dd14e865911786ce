/*
 * Sets up this screen's window page under its express delivery title.
 */
import { t } from "../../script/texts/ru_RU/order_details_ems";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.order_details_express_delivery });
