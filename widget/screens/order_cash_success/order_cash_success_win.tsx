/*
 * Sets up the personal window for a placed cash order, with goRoot as its way back.
 */
import { windowPage } from "../../script/page/windowPage";
import { t as cash } from "../../script/texts/fixed/cashOrder";
import { t } from "../../script/texts/ru_RU/order_payment_success";
import { goRoot } from "../../shop/payment/openOrders";

windowPage({ title: cash.placed, report: t.payment_success, back: goRoot, personal: true });
