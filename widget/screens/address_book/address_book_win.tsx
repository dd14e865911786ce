/*
 * Sets up the address list's window with its title and start option.
 */
import { t } from "../../script/texts/ru_RU/address_book";
import { addressListWindow } from "../../shop/addresses/addressListWindow";

addressListWindow({ title: t.title, start: "readSiteData" });
