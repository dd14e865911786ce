import { t } from "../../script/texts/ru_RU/order_management";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.order_management, start: "full" });
