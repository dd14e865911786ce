/*
 * Shows the address book with one entry ticked, and a button that stores the ticked address with
 * the order. A tap only writes `tapped`, from which the shown tick is computed; the request goes
 * out in `confirmTick`.
 */
import { t as controls } from "../../script/texts/fixed/controls";
import { t } from "../../script/texts/ru_RU/order_details_ems";
import { AddressList } from "../../shop/addresses/AddressList";
import { ScrollToControl } from "../../ui/fields/ScrollToControl";
import { Retry } from "../../ui/loading/Retry";
import { addAddress, confirmTick, deleteAddress, editAddress, refreshBook } from "./addressChoice";
import { addresses, book, tapped, ticked } from "./homeAddress";
import { markedGap, places } from "./marks";

/** The open address book. */
export function AddressChooser() {
  // An empty book is an array and so passes: the list still opens, and a first address can be
  // added.
  if (!book.value) return <Retry onAgain={refreshBook}>{controls.not_loaded}</Retry>;
  return (
    <>
      <AddressList
        addresses={addresses.value}
        ticked={ticked.value}
        label={t.receipt_information}
        t={t}
        onTick={(addressId) => {
          tapped.value = addressId;
        }}
        onDelete={deleteAddress}
        onEdit={editAddress}
        onAdd={addAddress}
      />
      {markedGap.value?.at === "tick" && <p class="wrong">{t.msg_4}</p>}
      <button
        type="button"
        class="button second"
        onClick={async () => {
          // Awaited because it closes the list after a store, which changes the section's height;
          // its result doesn't matter to the scroll.
          await confirmTick();
          ScrollToControl(places.address);
        }}
      >
        {t.sure}
      </button>
    </>
  );
}
