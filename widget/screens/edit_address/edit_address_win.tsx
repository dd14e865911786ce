/*
 * Sets up the address window as a personal page with a translated title.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/edit_address";

windowPage({ title: t.title, personal: true });
