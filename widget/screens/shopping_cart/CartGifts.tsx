import { useSignal } from "@preact/signals";
import type { GiftOffer } from "../../records/goods";
import { formatMoney } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/shop_cart";
import { GiftCard } from "../../shop/gifts/GiftCard";
import { chosenGift } from "../../shop/gifts/gifts";
import type { CartGiftPicker } from "./CartGiftPicker";
import { gifts, price, promotions } from "./cartState";
import { afterTouch } from "./firstTouch";
import { giftOffers } from "./promotions";

const texts = { gift: t.gift, select_color_size: t.select_color_size, color: t.color, size: t.size };

/** What the ticked courier lines bring along for free; the customer may name colour and size here or at the checkout. */
export function CartGifts() {
  const open = useSignal<{ offer: GiftOffer; Picker: typeof CartGiftPicker } | undefined>(undefined);
  const close = () => {
    open.value = undefined;
  };
  return (
    // A new price may take a gift away.
    <div inert={price.value.state === "working"}>
      {giftOffers(promotions.value).map((offer) => (
        <GiftCard
          key={`${offer.activityId} ${offer.productCode}`}
          offer={offer}
          choice={chosenGift(offer, gifts.value)}
          t={texts}
          price={formatMoney(0)}
          onOpen={async () => {
            open.value = { offer, Picker: (await afterTouch()).CartGiftPicker };
          }}
        />
      ))}
      {open.value && <open.value.Picker offer={open.value.offer} onClose={close} />}
    </div>
  );
}
