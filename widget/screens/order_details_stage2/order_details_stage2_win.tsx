import { t } from "../../script/texts/ru_RU/order_details_stage2";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.order_details_express_delivery });
