import { useSignal } from "@preact/signals";
import type { GiftOffer } from "../../records/goods";
import { formatMoney } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/shop_cart";
import { GiftCard } from "../../shop/gifts/GiftCard";
import { GiftPicker, type GiftTexts } from "../../shop/gifts/GiftPicker";
import { chosenGift, upsertGift } from "../../shop/gifts/gifts";
import { gifts, price, promotions } from "./cartState";
import { giftOffers } from "./promotions";

const shown = {
  t: { ...t, cancel: t.gift_cancel, confirm: t.gift_confirm } satisfies GiftTexts,
  price: formatMoney(0),
};

/** What the ticked courier lines bring along for free; the customer may name colour and size here or at the checkout. */
export function CartGifts() {
  const open = useSignal<GiftOffer | undefined>(undefined);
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
          onOpen={() => {
            open.value = offer;
          }}
        />
      ))}
      {open.value && (
        <GiftPicker
          {...shown}
          offer={open.value}
          choice={chosenGift(open.value, gifts.value)}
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
