import { useState } from "preact/hooks";
import type { GiftOffer } from "../../records/goods";
import { formatMoney } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/order_details_ems";
import { GiftCard } from "../../shop/gifts/GiftCard";
import type { GiftPicker } from "../../shop/gifts/GiftPicker";
import { chosenGift } from "../../shop/gifts/gifts";
import { giftPicker } from "./firstTouch";
import { chooseGift, gifts, offers } from "./giftChoice";
import { markedGap, places } from "./marks";
import { texts } from "./texts";

const free = formatMoney(0);

/** The gifts that go with the order; each wants its colour and size. */
export function GiftSection() {
  const [picked, pick] = useState<{ offer: GiftOffer; Picker: typeof GiftPicker }>();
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
            onOpen={async () => pick({ offer, Picker: (await giftPicker()).GiftPicker })}
          />
          {gap?.at === "gift" && gap.offer === offer && <p class="wrong">{t.msg_7}</p>}
        </div>
      ))}
      {picked && (
        <picked.Picker
          offer={picked.offer}
          choice={chosenGift(picked.offer, gifts.value)}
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
