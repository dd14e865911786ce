import { t } from "../../script/texts/ru_RU/international";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.title });
