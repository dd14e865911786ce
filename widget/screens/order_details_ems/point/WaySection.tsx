/*
 * Renders the two ways of delivery with a summary under each, and the recipient's form once the
 * order goes to a point. It keeps no state of its own: shared signals decide what is shown, and
 * taps call functions that write the order or change those signals, which renders the section
 * again.
 */
import { t as own } from "../../../script/texts/fixed/checkout";
import { t as controls } from "../../../script/texts/fixed/controls";
import { t } from "../../../script/texts/ru_RU/order_details_ems";
import { addressWithFlat, phoneOf } from "../../../shop/addresses/addressLine";
import { PersonForm } from "../../../shop/checkout/person/PersonForm";
import { PointFacts } from "../../../shop/points/PointFacts";
import { Choice } from "../../../ui/fields/Choice";
import { Retry } from "../../../ui/loading/Retry";
import { AddressChooser } from "../AddressChooser";
import { atPoint, book, confirmed, home, openBook, pointChosen, tapped } from "../homeAddress";
import { places } from "../marks";
import { searchNearest } from "./nearestPoint";
import { chooseHome, choosePoint, openMap, pointOff, saveRecipient, shownPoint } from "./pointChoice";
import { recipientFields } from "./recipient";
import "./point.css";

/** The order's home address or, while it goes to a point, the address used on a switch back to home. */
function HomeSummary() {
  // Stays undefined while the book is not loaded or doesn't hold the confirmed address.
  const kept = book.value?.find(({ addressId }) => addressId === confirmed.value);
  const address = home.value ?? (atPoint.value ? kept : undefined);
  if (address) {
    return (
      <address>
        <span>{addressWithFlat(address)}</span>
        <span class="quiet">{home.value ? home.value.userPhone || home.value.fixPhone : kept && phoneOf(kept)}</span>
      </address>
    );
  }
  // For a point order the missing address is mentioned only if the book is known to be empty. A
  // book that is not loaded gives undefined, which is not 0, so nothing is shown yet.
  if (atPoint.value && book.value?.length !== 0) return null;
  // With a point chosen no home address is needed, so the text is a hint and not an error.
  return <p class={pointChosen.value ? "quiet" : "wrong"}>{t.input_receipt_information}</p>;
}

const labels = { address: t.siteAddress, hours: t.siteHours, distance: t.siteDistance };

/**
 * The order of the checks matters: an option that is off hides whatever the search found. After
 * the three text states are ruled out, the value can only be a point, which the last return relies
 * on.
 */
function PointSummary() {
  const point = shownPoint.value;
  if (pointOff.value) return <p class="wrong">{t.noPickSite}</p>;
  if (point === "none") return <p class="wrong">{t.msg_10}</p>;
  if (point === "failed") return <Retry onAgain={searchNearest}>{controls.not_loaded}</Retry>;
  if (point === "searching") {
    return (
      <div role="status" aria-label={controls.loading}>
        <div class="skeleton line" />
        <div class="skeleton line" />
      </div>
    );
  }
  return (
    <>
      <b>{point.pointName}</b>
      <PointFacts point={point} labels={labels} kilometres="cut" />
    </>
  );
}

/** Switches to home delivery and opens the book, even if that switch is refused: there may be no valid address yet. */
async function changeAddress(): Promise<void> {
  // Does nothing if home is already chosen. It is awaited so that the book opens after the switch
  // has been tried, not during it.
  await chooseHome();
  await openBook();
}

/**
 * The two phone messages come from the shared checkout texts and replace any of the same name in
 * this screen's texts.
 */
const recipientTexts = { ...t, phone_can_not_null: own.phone_empty, phone_invalid: own.phone_invalid };

/** The choice between home and pick-up point, each with its address; for a point also the recipient's form. */
export function WaySection() {
  // Marks the chosen option, while the form below waits for atPoint. The two differ while a point
  // is wanted but none is stored yet.
  const toPoint = pointChosen.value;
  // Only undefined means closed; choosePoint sets it to fold the list.
  const listOpen = tapped.value !== undefined;
  return (
    <>
      <section class="card home ways" id={places.address} tabIndex={-1}>
        <h2 class="heading" id="ways">
          {t.selDeliveryTip}
        </h2>
        <div role="radiogroup" aria-labelledby="ways">
          <Choice state={toPoint ? "free" : "chosen"} onChoose={chooseHome}>
            {t.ship_to_home}
          </Choice>
          <div class="way">
            <HomeSummary />
            {!listOpen && (
              <button type="button" class="link" onClick={changeAddress}>
                {t.edit}
              </button>
            )}
            {listOpen && <AddressChooser />}
          </div>
          <Choice state={toPoint ? "chosen" : pointOff.value ? "off" : "free"} onChoose={choosePoint}>
            {t.ship_to_site}
          </Choice>
          <div class="way">
            <PointSummary />
            <button type="button" class="link" disabled={pointOff.value} onClick={openMap}>
              {t.siteEdit}
            </button>
          </div>
        </div>
      </section>
      {atPoint.value && <PersonForm fields={recipientFields} t={recipientTexts} onLeave={saveRecipient} />}
    </>
  );
}
