import { t } from "../../script/texts/ru_RU/my_order_details_express";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.order_details });
