import { t } from "../../script/texts/ru_RU/new_address";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.title });
