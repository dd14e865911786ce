import { t } from "../../script/texts/ru_RU/chargeback_list";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.salse_return, start: "full" });
