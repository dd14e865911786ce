/*
 * Sets up the order details window, marked as `personal`.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/my_order_details_express";

windowPage({ title: t.order_details, personal: true });
