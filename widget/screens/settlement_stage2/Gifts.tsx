/*
 * Lets the customer choose gifts and, where several orders bear them, the address they go to. Both
 * choices are written to the shared signals of the balance state and sent only with the placing.
 * The address sheet keeps its tick to itself until it is confirmed, so closing it otherwise
 * changes nothing.
 */
import { useState } from "preact/hooks";
import { t } from "../../script/texts/ru_RU/settlement_stage2";
import { money } from "../../shop/checkout/balance/balanceAmounts";
import { Recipient } from "../../shop/checkout/balance/Recipient";
import { upsertGift } from "../../shop/gifts/gifts";
import { OrderGifts } from "../../shop/gifts/OrderGifts";
import { Choice } from "../../ui/fields/Choice";
import { CancelOrConfirm, Sheet } from "../../ui/overlays/Sheet";
import { batch, giftAddress, giftChoice, gifts } from "./balanceState";
import { asked, markedGap, placeOf } from "./place";

/**
 * `OrderGifts` reads its words under `gift` and `color`, so these two are set after the spread and
 * win over entries of the same name.
 */
const giftTexts = { ...t, gift: t.gifts, color: t.colour };

export function Gifts() {
  const gap = markedGap.value;
  return (
    <OrderGifts
      offers={batch.value.giftOffers}
      chosen={gifts.value}
      t={giftTexts}
      free={money(0)}
      missing={gap?.at === "gift" ? { offer: gap.offer, text: asked.gift } : undefined}
      onChoose={(choice) => {
        gifts.value = upsertGift(gifts.peek(), choice);
      }}
    />
  );
}

/** The gifts of several orders, and the choice of which order's address they are sent to. */
export function GiftsWithAddress() {
  const [open, show] = useState(false);
  // Taken from the choice even if it is no longer confirmed. After a new reading of the orders the
  // old address therefore stays visible, while `giftAddress` is undefined until the customer
  // confirms again.
  const shown = giftChoice.value?.bearer.address;
  return (
    <section class="card gift-address">
      <div id={placeOf({ at: "giftAddress" })} tabIndex={-1}>
        <header class="section-head">
          <h2 class="heading">{t.receive_information}</h2>
          <button type="button" class="link" onClick={() => show(true)}>
            {t.edit}
          </button>
        </header>
        {shown ? <Recipient address={shown} /> : <p class="quiet">{t.select_express_address}</p>}
        {markedGap.value?.at === "giftAddress" && <p class="wrong">{asked.giftAddress}</p>}
      </div>
      <Gifts />
      {open && <AddressSheet onClose={() => show(false)} />}
    </section>
  );
}

function AddressSheet({ onClose }: { onClose: () => void }) {
  const bearers = batch.value.giftBearers;
  // Only an address that still holds is ticked at the start. After a lapse nothing is ticked, and
  // the customer has to pick anew.
  const [ticked, tick] = useState(giftAddress.peek() && giftChoice.peek()?.bearer.orderNum);

  function confirm() {
    // With nothing ticked, or an order that has left the list, no bearer is found: the sheet
    // closes and the earlier choice stays.
    const bearer = bearers.find(({ orderNum }) => orderNum === ticked);
    // The whole bearer is stored as it is now, because `giftAddress` later compares its address
    // with the current one.
    if (bearer) giftChoice.value = { bearer, confirmed: true };
    onClose();
  }

  const buttons = <CancelOrConfirm t={t} onCancel={onClose} onConfirm={confirm} />;
  return (
    <Sheet open onClose={onClose} title={t.select_shipping_address} foot={buttons}>
      <div role="radiogroup" aria-label={t.select_shipping_address}>
        {bearers.map(({ orderNum, address }) => (
          <Choice key={orderNum} state={orderNum === ticked ? "chosen" : "free"} onChoose={() => tick(orderNum)}>
            <Recipient address={address} />
          </Choice>
        ))}
      </div>
    </Sheet>
  );
}
