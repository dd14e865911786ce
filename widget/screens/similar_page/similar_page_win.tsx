/*
 * Sets up the window around the similar products, with nothing but its title.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/similar_page";

windowPage({ title: t.title });
