/*
 * Sets up the window for a new address, with just a title.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/new_address";

windowPage({ title: t.title });
