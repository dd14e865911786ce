/*
 * Hands the order's gift offers and the chosen gifts to `OrderGifts`, whose choices come back
 * through `chooseGift`.
 */
import { t } from "../../script/texts/ru_RU/order_details_ems";
import { OrderGifts } from "../../shop/gifts/OrderGifts";
import { chooseGift, gifts, offers } from "./giftChoice";
import { markedGap } from "./marks";

const texts = { ...t, color: t.colour, confirm: t.sure };

export function GiftSection() {
  const gap = markedGap.value;
  // Only a marked gap of the gift kind carries an offer.
  const missing = gap?.at === "gift" ? { offer: gap.offer, text: t.msg_7 } : undefined;
  return <OrderGifts offers={offers.value} chosen={gifts.value} t={texts} missing={missing} onChoose={chooseGift} />;
}
