/*
 * Shows where the order goes, the address book to choose another place from, or both. Ticking a
 * row only records its id in the shared address book state; the confirm button is what acts on it.
 * The section itself holds nothing, so it follows that state and the shown order.
 */
import { t } from "../../script/texts/ru_RU/order_details_stage2";
import { AddressList } from "../../shop/addresses/AddressList";
import { addressWithFlat } from "../../shop/addresses/addressLine";
import { withCode } from "../../shop/checkout/balance/presaleOrder";
import { Recipient } from "../../shop/checkout/balance/Recipient";
import { hasAddress } from "../../shop/checkout/several/receiver";
import { Missing } from "../../ui/loading/Loaded";
import {
  addAddress,
  addresses,
  confirmAddress,
  deleteAddress,
  editAddress,
  listOpen,
  loaded,
  ownId,
  refreshBook,
  tapped,
  ticked,
} from "./addressBook";
import { listPhone } from "./addressChoice";
import { params, part } from "./shownOrder";

/**
 * The shared list reads these three texts under other names than this screen has for them.
 */
const listTexts = { ...t, already_chosen: t.selected, del: t.delete, look_more: t.view_more };

function Book() {
  const progress = loaded.progress.value;
  // Until the book is ready, its place is taken by the progress, with a way to ask again.
  if (progress !== "ready")
    return <Missing progress={progress} shape={<div class="skeleton line" />} onAgain={refreshBook} />;
  const all = addresses.value;
  return (
    <>
      <AddressList
        // A list that has grown or shrunk starts folded.
        key={all.length}
        addresses={all}
        ticked={ticked.value}
        label={t.receive_info}
        t={listTexts}
        line={addressWithFlat}
        phone={listPhone}
        onTick={(addressId) => {
          tapped.value = addressId;
        }}
        onDelete={deleteAddress}
        onEdit={editAddress}
        onAdd={addAddress}
      />
      {all.length > 0 && (
        <button type="button" class="button second" onClick={confirmAddress}>
          {t.confirm}
        </button>
      )}
    </>
  );
}

function Summary() {
  const shown = part.value;
  if (!shown) return null;
  if (!hasAddress(shown)) return <p class="wrong">{t.input_receipt_information}</p>;
  const { address } = shown;
  // An empty result for the mobile number falls back to fixPhone.
  return <Recipient address={address} phone={withCode(params.nationalCode, address.userPhone) || address.fixPhone} />;
}

/** Where the order goes, or the address book to choose another place from. */
export function AddressSection() {
  // The order keeps an address that was deleted from the book.
  const unlisted =
    ownId.value && loaded.value.value && addresses.value.every(({ addressId }) => addressId !== ownId.value);
  // The summary joins an open list only for an unlisted address, since no row would show it. With
  // own id 6001 and a book of 7001 and 7002, every() is true and both appear. A loaded but empty
  // book gives true as well.
  return (
    <section class="card home">
      <h2 class="heading">{t.receive_info}</h2>
      {(!listOpen.value || unlisted) && <Summary />}
      {listOpen.value && <Book />}
    </section>
  );
}
