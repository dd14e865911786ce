/*
 * Shows either the order's address or the open address book, with `tapped` as the switch between
 * them. `openBook` sets it to "" once the book is loaded, and `confirmTick` sets it back to
 * `undefined` after storing.
 */
import { t } from "../../script/texts/ru_RU/order_details_ems";
import { addressWithFlat, fullName } from "../../shop/addresses/addressLine";
import { order } from "../../shop/checkout/confirmation/confirmation";
import { AddressChooser } from "./AddressChooser";
import { atPoint, book, confirmed, home, openBook, tapped } from "./homeAddress";
import { places } from "./marks";

function Summary() {
  // `home` is undefined at a pick-up point, so the address there is read from the order itself.
  const address = atPoint.value ? order.value?.orders[0]?.address : home.value;
  if (!address) return <p class="wrong">{t.input_receipt_information}</p>;
  return (
    <address>
      <b>{address.name || fullName(address)}</b>
      <span>{addressWithFlat(address)}</span>
      <span class="quiet">{address.userPhone || address.fixPhone}</span>
    </address>
  );
}

/** Where the order goes, and the address book to choose another place from. */
export function AddressSection() {
  // Compared with `undefined`, because "" already means an open list in which nothing was tapped.
  const open = tapped.value !== undefined;
  // The order keeps an address that was deleted from the book.
  const unlisted = home.value && book.value?.every(({ addressId }) => addressId !== confirmed.value);
  return (
    <section class="card home" id={places.address} tabIndex={-1}>
      <header class="section-head">
        <h2 class="heading">{t.receipt_information}</h2>
        {!open && (
          <button type="button" class="link" onClick={openBook}>
            {t.edit}
          </button>
        )}
      </header>
      {(!open || unlisted) && <Summary />}
      {open && <AddressChooser />}
    </section>
  );
}
