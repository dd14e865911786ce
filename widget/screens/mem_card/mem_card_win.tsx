/*
 * Sets up the card window with a translated title and a fixed Chinese text.
 */
import { t } from "../../script/texts/ru_RU/mem_card";
import { cardWindow } from "../../shop/account/cardWindow";

cardWindow(t.title, "会员卡号");
