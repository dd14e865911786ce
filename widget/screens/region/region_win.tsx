import { t } from "../../script/texts/ru_RU/region";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.title });
