/*
 * Sets up the window with the region title and nothing else.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/region";

windowPage({ title: t.title });
