import { t } from "../../script/texts/ru_RU/coupon_detail";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.title });
