/*
 * Sets up the coupon's window as a personal page with a translated title.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/coupon_detail";

windowPage({ title: t.title, personal: true });
