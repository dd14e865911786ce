/*
 * Connects the shop's gift picker to the cart: it opens with the choice already kept for the
 * offer, and a confirmed choice goes into the shared `gifts` signal, from which the checkout takes
 * it.
 */
import type { GiftOffer } from "../../../records/goods";
import { formatMoney } from "../../../script/formats";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { GiftPicker } from "../../../shop/gifts/GiftPicker";
import { chosenGift, upsertGift } from "../../../shop/gifts/gifts";
import { gifts } from "../cartState";

const texts = {
  gift: t.gift,
  select_color_size: t.select_color_size,
  color: t.color,
  size: t.size,
  select_gift_color: t.select_gift_color,
  select_gift_size: t.select_gift_size,
  cancel: t.gift_cancel,
  confirm: t.gift_confirm,
};

/** Asks for colour and size of a gift and keeps them for the order. */
export function CartGiftPicker({ offer, onClose }: { offer: GiftOffer; onClose: () => void }) {
  return (
    <GiftPicker
      offer={offer}
      choice={chosenGift(offer, gifts.value)}
      t={texts}
      price={formatMoney(0)}
      onClose={onClose}
      onConfirm={(choice) => {
        // The signal is assigned anew, since that is what tells the components reading it.
        gifts.value = upsertGift(gifts.value, choice);
        onClose();
      }}
    />
  );
}
