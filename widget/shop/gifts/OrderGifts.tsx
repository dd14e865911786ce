import { useState } from "preact/hooks";
import type { GiftChoice, GiftOffer } from "../../records/goods";
import { formatMoney } from "../../script/formats";
import { GiftCard } from "./GiftCard";
import { GiftPicker, type GiftTexts } from "./GiftPicker";
import { chosenGift } from "./gifts";

interface OrderGiftsProps {
  offers: readonly GiftOffer[];
  chosen: readonly GiftChoice[];
  t: GiftTexts;
  /** The gift that must still be chosen before the order can be placed, and the error text below it. */
  missing?: { offer: GiftOffer; text: string } | undefined;
  /** The gift's price: zero, in the page's own format for money. */
  free?: string;
  onChoose: (choice: GiftChoice) => void;
}

/** The id of a gift's element, to scroll to. */
export const giftPlace = ({ activityId, productCode }: GiftOffer) => `gift-${activityId}-${productCode}`;

/** The gifts that go with an order; the customer chooses colour and size for each. */
export function OrderGifts({ offers, chosen, t, missing, free = formatMoney(0), onChoose }: OrderGiftsProps) {
  const [picked, pick] = useState<GiftOffer>();
  return (
    <>
      {offers.map((offer) => (
        <div key={giftPlace(offer)} id={giftPlace(offer)} class="gift-place" tabIndex={-1}>
          <GiftCard offer={offer} choice={chosenGift(offer, chosen)} t={t} price={free} onOpen={() => pick(offer)} />
          {missing?.offer === offer && <p class="wrong">{missing.text}</p>}
        </div>
      ))}
      {picked && (
        <GiftPicker
          offer={picked}
          choice={chosenGift(picked, chosen)}
          t={t}
          price={free}
          onConfirm={(choice) => {
            onChoose(choice);
            pick(undefined);
          }}
          onClose={() => pick(undefined)}
        />
      )}
    </>
  );
}
