import { t } from "../../script/texts/ru_RU/apply_for_deposit";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.title });
