/*
 * Shows the slot of one same-day order and lets the customer change it in a sheet. The slots on
 * offer are worked out when the link is tapped and kept in `offer`, which also holds the sheet
 * open: clearing it closes the sheet. A confirmed slot goes through `chooseSlot` into the `times`
 * signal, and the card is drawn again from there. The card keeps no copy of the choice.
 */
import { useState } from "preact/hooks";
import { t } from "../../../script/texts/ru_RU/settlement_stage2";
import { money } from "../../../shop/checkout/balance/balanceAmounts";
import { Choice } from "../../../ui/fields/Choice";
import { CancelOrConfirm, Sheet } from "../../../ui/overlays/Sheet";
import { chooseSlot, type Slot, times } from "./deliveryTimes";
import { type DaySlots, slotsAt } from "./slots";

/** When a same-day order will come, with a link to choose another time. Nothing until the times are known. */
export function DeliveryTime({ tempId }: { tempId: string }) {
  const [offer, setOffer] = useState<DaySlots>();
  const known = times.value;
  if (!known) return null;
  // Choices are kept by `tempId`, so one order's slot leaves the other cards at `first`.
  const slot = known.chosen[tempId] ?? known.first;
  return (
    <section class="card-part delivery-time">
      <header>
        <h3 class="heading">{t.arrive_time}</h3>
        <button type="button" class="link" onClick={() => setOffer(slotsAt(new Date(), known.settings))}>
          {t.edit}
        </button>
      </header>
      <p class="slot">
        <span>{slot.day + slot.time}</span>
        <span>{money(known.fee)}</span>
      </p>
      {offer && (
        <SlotSheet
          offer={offer}
          shown={slot}
          onChoose={(chosen) => chooseSlot(tempId, chosen)}
          onClose={() => setOffer(undefined)}
        />
      )}
    </section>
  );
}

interface SlotSheetProps {
  offer: DaySlots;
  shown: Slot;
  onChoose: (slot: Slot) => void;
  onClose: () => void;
}

function SlotSheet({ offer: { day, slots, fee }, shown, onChoose, onClose }: SlotSheetProps) {
  // Starts empty even though the card shows a slot: no button looks chosen until the customer taps
  // one.
  const [ticked, tick] = useState<string>();

  // Without a tick the shown time is kept if the sheet still offers it, else the earliest is
  // taken. If the card shows 18:00-20:00 and only 20:00-22:00 is left, confirming gives
  // 20:00-22:00.
  function apply() {
    // The slot on the card may have passed meanwhile.
    const time = ticked ?? (slots.includes(shown.time) ? shown.time : slots[0]);
    // The day comes from the sheet, not from the card, because the sheet may already offer
    // tomorrow. With no slots at all, nothing is stored and the sheet just closes.
    if (time) onChoose({ day, time });
    onClose();
  }

  const buttons = <CancelOrConfirm t={t} onCancel={onClose} onConfirm={apply} />;
  return (
    <Sheet open onClose={onClose} title={t.select_arrive_time} foot={buttons}>
      <h3 class="heading">{day}</h3>
      <div role="radiogroup" class="slots" aria-label={day}>
        {slots.map((time) => (
          <Choice key={time} state={time === ticked ? "chosen" : "free"} onChoose={() => tick(time)}>
            <span>{time}</span>
            <span class="quiet">{money(fee)}</span>
          </Choice>
        ))}
      </div>
    </Sheet>
  );
}
