/*
 * Draws one order of the checkout as a card, with its goods, amounts, offers and receiver. The
 * record comes ready made, and Card hands its parts on to pieces shared with other pages. What
 * changes meanwhile comes from two signals, `gifts` and `markedGap`, which the gift part reads and
 * so follows. A chosen gift is written back to `gifts`; opening the card leads to the order's own
 * page.
 */
import type { GiftChoice } from "../../records/goods";
import { formatMoney } from "../../script/formats";
import { t as own } from "../../script/texts/fixed/checkout";
import { t } from "../../script/texts/ru_RU/settlement";
import { AreaTip } from "../../shop/checkout/AreaTip";
import { amountRows } from "../../shop/checkout/amounts";
import { carrierName } from "../../shop/checkout/carriers/carrierNames";
import { Promotions } from "../../shop/checkout/Promotions";
import { CheckoutCard } from "../../shop/checkout/several/CheckoutCard";
import { CourierReceiver, StoreReceiver } from "../../shop/checkout/several/Receivers";
import { upsertGift } from "../../shop/gifts/gifts";
import { OrderGifts } from "../../shop/gifts/OrderGifts";
import { CouponRow } from "./CouponRow";
import type { Card as CardRecord } from "./cards";
import { gifts } from "./checkoutState";
import { openOrder } from "./orderPages";
import { markedGap, receiverPlace } from "./place";

/**
 * Card, Carrier and Gifts all take the whole card and pick out what they need.
 */
interface CardProps {
  card: CardRecord;
}

/**
 * `inStore` settles both the receiver and the gifts: an order fetched from a store shows no
 * carrier and no gifts. This agrees with firstGap, which doesn't ask for a gift on such an order.
 */
export function Card({ card }: CardProps) {
  const { order, part, inStore, title } = card;
  // The id comes from receiverPlace and isn't spelled out here, so that code looking for this
  // receiver can work out the same id from `tempId`.
  const receiver = { id: receiverPlace(order.tempId), part, t };
  return (
    <CheckoutCard
      title={title}
      lines={part.products}
      amounts={amountRows(order.price, t, "-")}
      t={t}
      belowGoods={
        <>
          {!inStore && <Gifts card={card} />}
          <AreaTip />
        </>
      }
      offers={
        <>
          <Promotions class="card-part" order={order} heading={t.promotion_information} />
          <CouponRow order={order} />
        </>
      }
      onOpen={() => openOrder(card)}
    >
      {inStore ? (
        <StoreReceiver {...receiver} />
      ) : (
        <CourierReceiver {...receiver}>
          <Carrier card={card} />
        </CourierReceiver>
      )}
    </CheckoutCard>
  );
}

/**
 * No carrier means that one has still to be chosen, and the card says so. The fee is the order's
 * own freight, not a figure of the carrier's, and the dates may be missing although the carrier is
 * known; then name and fee stand alone.
 */
function Carrier({ card: { carrier, order } }: CardProps) {
  return (
    <div class="carrier">
      <h3 class="heading">{own.delivery_details}</h3>
      {carrier ? (
        <>
          <p class="carrier-name">
            <span>{carrierName(carrier.code)}.</span>
            <span>{own.fee + formatMoney(order.price.freight)}</span>
          </p>
          {carrier.dates && (
            <p class="quiet">
              {own.delivery_dates}
              <br />
              {carrier.dates}
            </p>
          )}
        </>
      ) : (
        <p class="wrong">{own.choose_delivery}</p>
      )}
    </div>
  );
}

/**
 * Adds the name `gift` for wording that this page's texts keep under `gifts`.
 */
const giftTexts = { ...t, gift: t.gifts };

/**
 * `peek` reads the list without subscribing to it, and assigning the result is what redraws the
 * cards.
 */
function chooseGift(choice: GiftChoice): void {
  gifts.value = upsertGift(gifts.peek(), choice);
}

function Gifts({ card: { order } }: CardProps) {
  // Reading the signal here redraws the gifts when the mark moves.
  const gap = markedGap.value;
  // The mark can also stand at an address, a carrier or a person; those don't concern the gifts,
  // and no text is shown for them.
  const missing = gap?.at === "gift" ? { offer: gap.offer, text: t.select_gift_color_size } : undefined;
  // `chosen` is the one list that the cards share, not a selection for this order.
  return (
    <OrderGifts
      offers={order.giftActivities}
      chosen={gifts.value}
      t={giftTexts}
      missing={missing}
      onChoose={chooseGift}
    />
  );
}
