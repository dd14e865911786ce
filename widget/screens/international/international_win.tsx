/*
 * Sets up the window of the country list with its translated title.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/international";

windowPage({ title: t.title });
