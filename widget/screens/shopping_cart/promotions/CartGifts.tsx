import { useSignal } from "@preact/signals";
import type { GiftOffer } from "../../../records/goods";
import { formatMoney } from "../../../script/formats";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { GiftCard } from "../../../shop/gifts/GiftCard";
import { chosenGift } from "../../../shop/gifts/gifts";
import { gifts, price, promotions } from "../cartState";
import { CartGiftPicker } from "./CartGiftPicker";
import { giftOffers } from "./promotions";
import "./promotions.css";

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
          key={`${offer.activityId} ${offer.productCode}`}
          offer={offer}
          choice={chosenGift(offer, gifts.value)}
          t={t}
          price={formatMoney(0)}
          onOpen={() => {
            open.value = offer;
          }}
        />
      ))}
      {open.value && <CartGiftPicker offer={open.value} onClose={close} />}
    </div>
  );
}
