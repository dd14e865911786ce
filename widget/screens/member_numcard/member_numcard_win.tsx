/*
 * Sets up the card window with a fixed title and Chinese text.
 */
import { t } from "../../script/texts/fixed/member";
import { cardWindow } from "../../shop/account/cardWindow";

cardWindow(t.number_card, "会员卡");
