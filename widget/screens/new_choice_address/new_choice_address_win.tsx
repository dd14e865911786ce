/*
 * Sets up the personal window round the choice of an address.
 */
import { t } from "../../script/texts/ru_RU/new_choice_address";
import { addressListWindow } from "../../shop/addresses/addressListWindow";

addressListWindow({ title: t.title, personal: true });
