import { useState } from "preact/hooks";
import type { GiftOffer } from "../../records/goods";
import { formatMoney } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/order_details_ems";
import { GiftCard } from "../../shop/gifts/GiftCard";
import { GiftPicker } from "../../shop/gifts/GiftPicker";
import { chosenGift } from "../../shop/gifts/gifts";
import { chooseGift, gifts, offers } from "./giftChoice";
import { markedGap, places } from "./marks";

const texts = { ...t, color: t.colour, confirm: t.sure };
const free = formatMoney(0);

/** The gifts that go with the order; each wants its colour and size. */
export function GiftSection() {
  const [picked, pick] = useState<GiftOffer>();
  const gap = markedGap.value;
  return (
    <>
      {offers.value.map((offer) => (
        <div
          key={offer.activityId + offer.productCode}
          id={places.gift(offer.activityId, offer.productCode)}
          class="gift-place"
          tabIndex={-1}
        >
          <GiftCard
            offer={offer}
            choice={chosenGift(offer, gifts.value)}
            t={texts}
            price={free}
            onOpen={() => pick(offer)}
          />
          {gap?.at === "gift" && gap.offer === offer && <p class="wrong">{t.msg_7}</p>}
        </div>
      ))}
      {picked && (
        <GiftPicker
          offer={picked}
          choice={chosenGift(picked, gifts.value)}
          t={texts}
          price={free}
          onConfirm={(choice) => {
            chooseGift(choice);
            pick(undefined);
          }}
          onClose={() => pick(undefined)}
        />
      )}
    </>
  );
}
