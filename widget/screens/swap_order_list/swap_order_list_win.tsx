import { t } from "../../script/texts/ru_RU/swap_order_list";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.my_exchange, start: "full" });
