/*
 * Draws one card of the balance checkout, with its goods, amounts and recipient. The card's `way`
 * decides the details: a store card shows who collects, the others show an address, and a same-day
 * card also offers a delivery time. Tapping the card opens the order's own page through
 * `openOrder`; a courier card has a second way there, from the heading of its address.
 */
import { t as own } from "../../script/texts/fixed/balance";
import { t } from "../../script/texts/ru_RU/settlement_stage2";
import { balanceRows, leftToPay } from "../../shop/checkout/balance/balanceAmounts";
import { withCode } from "../../shop/checkout/balance/presaleOrder";
import { Recipient } from "../../shop/checkout/balance/Recipient";
import { CheckoutCard } from "../../shop/checkout/several/CheckoutCard";
import { StoreReceiver } from "../../shop/checkout/several/Receivers";
import { hasAddress } from "../../shop/checkout/several/receiver";
import { partOf } from "../../shop/checkout/tempOrders/readOrders";
import { couponChosen } from "./balanceState";
import type { Card as CardRecord } from "./batch";
import { openOrder } from "./orderPages";
import { placeOf } from "./place";
import { DeliveryTime } from "./sameDay/DeliveryTime";

interface CardProps {
  card: CardRecord;
}

/**
 * What is left to pay comes from `leftToPay`: a total of 100 with freight 5, deposit 30 and
 * discount 10 leaves 65. `everyRow` is set only for courier cards, and only until the customer has
 * chosen a coupon or none.
 */
function amountsOf({ way, part: { price } }: CardRecord) {
  const byCourier = way === "courier";
  return balanceRows(price, t, {
    goods: { label: byCourier ? t.goods_amount : t.goods_tail, amount: price.restAccount },
    toPay: leftToPay(price),
    minus: "-",
    everyRow: byCourier && !couponChosen.value,
  });
}

export function Card({ card }: CardProps) {
  const { order, part, way, title } = card;
  // Counts pieces, not lines: two lines with quantities 2 and 1 give 3, and no lines give 0.
  const pieces = part.products.reduce((sum, { quantity }) => sum + quantity, 0);
  const count = way === "courier" ? `${t.total} ${pieces} ${t.piece}` : `${own.total}${pieces}${own.pieces}`;
  return (
    <CheckoutCard
      title={title}
      lines={part.products}
      amounts={amountsOf(card)}
      t={t}
      belowGoods={<p class="quiet pieces">{count}</p>}
      onOpen={() => openOrder(card)}
    >
      {way === "store" ? (
        <StoreReceiver id={placeOf({ at: "person", tempId: order.tempId })} part={part} t={t} />
      ) : (
        <Address card={card} />
      )}
      {way === "sameDay" && <DeliveryTime tempId={order.tempId} />}
    </CheckoutCard>
  );
}

function Address({ card }: CardProps) {
  const { order, part, way } = card;
  const { userPhone, fixPhone } = part.address;
  // A mobile number shorter than 8 characters, or none, gives way to the fixed line: "1234567" is
  // passed over, "12345678" is used. The country code is read from the part that `partOf` gives
  // for the order, the number from the card's own part.
  const phone = withCode(partOf(order).address.nationalCode, userPhone && userPhone.length >= 8 ? userPhone : fixPhone);
  return (
    <section class="card-part address-part">
      <h3 class="heading">
        {way === "courier" ? (
          <button type="button" onClick={() => openOrder(card, true)}>
            {t.receive_information}
          </button>
        ) : (
          t.receive_information
        )}
      </h3>
      {hasAddress(part) ? (
        <>
          <Recipient address={part.address} phone={phone} />
          <p class="note">{t.prepay_selected_no_modify}</p>
        </>
      ) : (
        <>
          <p>{t.consignee}：</p>
          <p class="wrong">{t.no_delivery_address}</p>
        </>
      )}
    </section>
  );
}
