import { t } from "../../script/texts/ru_RU/order_recovery";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.order_recovery, start: "full" });
