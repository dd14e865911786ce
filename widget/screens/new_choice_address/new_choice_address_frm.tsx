/** Round which place the store finder or the map of pick-up points searches: the device's own, or a saved address. */
import { signal } from "@preact/signals";
import { render } from "preact";
import type { ShippingAddress } from "../../records/customer";
import { app } from "../../script/app";
import type { AppEvents } from "../../script/contracts/events";
import { signedIn } from "../../script/session";
import { t as fixed } from "../../script/texts/fixed/addresses";
import { t } from "../../script/texts/ru_RU/new_choice_address";
import { AddressList } from "../../shop/addresses/AddressList";
import { bookLine } from "../../shop/addresses/addressLine";
import { addressStore } from "../../shop/addresses/addressStore";
import { CurrentBook, currentBook } from "../../shop/addresses/CurrentBook";
import { openAddressEdit, openNewAddress } from "../../shop/addresses/openForms";
import { Sign } from "../../ui/Sign";
import { locate, ownPlace } from "./ownPlace";
import "./new_choice_address.css";

/**
 * Made a string to compare with the addressId of the saved addresses. Without a parameter, or with
 * "" as the pick-up map passes it, no address is ticked.
 */
const selected = signal(String(app.params("new_choice_address_win").addressId ?? ""));
/** Gone since the book was read. */
const deleted = signal<string[]>([]);
/**
 * Without a sign-in there is no book, and the page offers the device's own place alone.
 */
const book = signedIn() ? currentBook() : undefined;
// Not awaited; the result shows through ownPlace. A tap while it is still searching calls locate()
// again and shares this same run.
locate();

let answered = false;

/**
 * Answers once and closes the page. An undefined place, from a failed search, keeps the page open
 * for another try. The flag stops a slow search from sending a second place after a saved address
 * was already chosen.
 */
function answer(place: AppEvents["newSelAddress"]): void {
  if (!place || answered) return;
  answered = true;
  // The device's own place has "" as its addressId and so leaves the remembered shipping address
  // untouched.
  if (place.addressId) app.texts.set("shippingAddressId", place.addressId);
  app.events.send("newSelAddress", place);
  app.close();
}

async function remove(addressId: string): Promise<void> {
  // The answer is the index of the button: 0 is the confirming one, and anything else keeps the
  // address.
  if ((await app.confirm(t.confirm_is_delete, [t.confirm_confirm, t.confirm_cancel], t.confirm_title)) !== 0) return;
  // It may be gone all the same, if the answer was lost.
  if (!(await addressStore.remove(addressId, fixed.delete_failed))) return book?.read();
  // A new array is needed, since a signal does not notice a push into the old one. The book is not
  // read again; SavedAddresses filters the deleted ids out.
  deleted.value = [...deleted.peek(), addressId];
  app.toast(t.delete_success);
}

/**
 * A string stands for a state without a place, so a tap then waits for locate() and answers with
 * its result. The second button asks for the position anew even when a place is already known.
 */
function OwnPlace() {
  const place = ownPlace.value;
  return (
    <section class="card own-place">
      <button type="button" onClick={async () => answer(typeof place === "string" ? await locate() : place)}>
        <Sign of="pin" />
        <span>
          <b>{t.current_location}</b>
          {place === "locating" && <span class="skeleton line" />}
          {place === "unknown" && <span class="wrong">{t.please_open_location}</span>}
          {typeof place !== "string" && <span>{place.address}</span>}
        </span>
      </button>
      <button type="button" class="link" onClick={async () => answer(await locate())}>
        {t.relocation}
      </button>
    </section>
  );
}

const listTexts = {
  already_chosen: t.selected,
  choice: t.select,
  edit: t.edit,
  del: t.delete,
  look_more: t.view_more,
  put_more: t.put_more,
  add_receipt_address: t.add_new_address,
};

function SavedAddresses({ all }: { all: ShippingAddress[] }) {
  const addresses = all.filter(({ addressId }) => !deleted.value.includes(addressId));
  // With nothing ticked, or the ticked address deleted, the first one left stands in: of "5" and
  // "7" with "7" ticked and then deleted, the button answers with "5". With no address left there
  // is no choice, and the button goes too.
  const choice = addresses.find(({ addressId }) => addressId === selected.value) ?? addresses[0];
  return (
    <section class="card">
      <h2 class="heading">{t.my_address}</h2>
      <AddressList
        addresses={addresses}
        ticked={selected.value}
        label={t.my_address}
        t={listTexts}
        line={bookLine}
        onTick={(addressId) => {
          // Ticking only marks the address; it is sent when the button below is pressed.
          selected.value = addressId;
        }}
        onEdit={openAddressEdit}
        onDelete={remove}
        onAdd={openNewAddress}
      />
      {choice && (
        <div class="bar">
          <button type="button" class="button" onClick={() => answer(choice)}>
            {t.confirm}
          </button>
        </div>
      )}
    </section>
  );
}

render(
  <main>
    <OwnPlace />
    {book && <CurrentBook book={book}>{(all) => <SavedAddresses all={all} />}</CurrentBook>}
  </main>,
  document.body,
);
