import { t } from "../../script/texts/ru_RU/edit_address";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.title });
