import { t } from "../../script/texts/ru_RU/similar_page";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.title });
