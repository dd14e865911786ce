import { useSignal } from "@preact/signals";
import type { GiftOffer } from "../../records/goods";
import { formatMoney } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/shop_cart";
import { GiftCard } from "../../shop/gifts/GiftCard";
import type { GiftPicker, GiftTexts } from "../../shop/gifts/GiftPicker";
import { chosenGift, upsertGift } from "../../shop/gifts/gifts";
import { gifts, price, promotions } from "./cartState";
import { afterTouch } from "./firstTouch";
import { giftOffers } from "./promotions";

const shown = {
  t: {
    gift: t.gift,
    select_color_size: t.select_color_size,
    color: t.color,
    size: t.size,
    select_gift_color: t.select_gift_color,
    select_gift_size: t.select_gift_size,
    cancel: t.gift_cancel,
    confirm: t.gift_confirm,
  } satisfies GiftTexts,
  price: formatMoney(0),
};

/** What the ticked courier lines bring along for free; the customer may name colour and size here or at the checkout. */
export function CartGifts() {
  const open = useSignal<{ offer: GiftOffer; Picker: typeof GiftPicker } | undefined>(undefined);
  const close = () => {
    open.value = undefined;
  };
  return (
    // A new price may take a gift away.
    <div inert={price.value.state === "working"}>
      {giftOffers(promotions.value).map((offer) => (
        <GiftCard
          {...shown}
          key={`${offer.activityId} ${offer.productCode}`}
          offer={offer}
          choice={chosenGift(offer, gifts.value)}
          onOpen={async () => {
            open.value = { offer, Picker: (await afterTouch()).GiftPicker };
          }}
        />
      ))}
      {open.value && (
        <open.value.Picker
          {...shown}
          offer={open.value.offer}
          choice={chosenGift(open.value.offer, gifts.value)}
          onClose={close}
          onConfirm={(choice) => {
            gifts.value = upsertGift(gifts.value, choice);
            close();
          }}
        />
      )}
    </div>
  );
}
