/** The customer's addresses: which is the default one, and the ways to add, change and delete them. */
import { render } from "preact";
import type { ShippingAddress } from "../../records/customer";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/address_book";
import { bookLine, fullName, phoneOf } from "../../shop/addresses/addressLine";
import { addressStore, mostAddresses } from "../../shop/addresses/addressStore";
import { CurrentBook, currentBook } from "../../shop/addresses/CurrentBook";
import { openAddressEdit, openNewAddress } from "../../shop/addresses/openForms";
import { TabBar } from "../../shop/menu/TabBar";
import { Empty } from "../../ui/loading/Empty";
import "./address_book.css";

/**
 * The one book of this page: both writers below read it again and CurrentBook draws from it, so a
 * second instance would leave the list showing old addresses.
 */
const book = currentBook();

// Whatever came of a write, the book is read again: its answer may have been lost.
async function setDefault(addressId: string): Promise<void> {
  const done = await addressStore.setDefault(addressId);
  // The toast does not wait for the read that follows.
  if (done) app.toast(t.set_success, { ms: 1500 });
  await book.read();
  // Scrolling waits for the read and follows only a successful write; otherwise the customer stays
  // at the card that was tapped.
  if (done) scrollTo(0, 0);
}

async function remove(addressId: string): Promise<void> {
  // The answer is the position of the pressed button in the array, so 0 is the confirming one. Any
  // other answer ends here, before anything is sent. Changing the order of the two labels would
  // turn cancelling into deleting.
  if ((await app.confirm(t.confirm_is_delete, [t.confirm_confirm, t.confirm_cancel])) !== 0) return;
  if (await addressStore.remove(addressId)) app.toast(t.delete_success);
  await book.read();
}

function AddressCard({ address }: { address: ShippingAddress }) {
  const { addressId } = address;
  return (
    <li class="card">
      <h2>{fullName(address)}</h2>
      <p>{bookLine(address)}</p>
      <p class="phone">{phoneOf(address)}</p>
      <div class="actions">
        {address.isDefault === "Y" ? (
          <span class="default">{t.default_address}</span>
        ) : (
          <button type="button" class="link" onClick={() => setDefault(addressId)}>
            {t.set_default}
          </button>
        )}
        <button type="button" class="link" onClick={() => openAddressEdit(addressId)}>
          {t.edit}
        </button>
        <button type="button" class="link" onClick={() => remove(addressId)}>
          {t.delete}
        </button>
      </div>
    </li>
  );
}

function Book({ addresses }: { addresses: ShippingAddress[] }) {
  // Room is what the limit leaves over. Were the limit 20, three addresses would give 17, shown as
  // "-17", while an empty book would give a plain 20. From 0 downwards the count gives way to the
  // text for a full book and the button is disabled, which also covers a book that is over the
  // limit.
  const room = mostAddresses - addresses.length;
  const count = addresses.length === 0 ? room : `-${room}`;
  return (
    <>
      {addresses.length === 0 && <Empty sign="pin">{t.no_address}</Empty>}
      <ul>
        {addresses.map((address) => (
          <AddressCard key={address.addressId} address={address} />
        ))}
      </ul>
      <p class="room quiet">{room < 1 ? t.create_max : `${t.can_create} ${count}`}</p>
      <div class="bar">
        <button type="button" class="button" disabled={room < 1} onClick={openNewAddress}>
          {t.add_new_address}
        </button>
      </div>
    </>
  );
}

render(
  <>
    <main class="address-book">
      <CurrentBook book={book}>{(addresses) => <Book addresses={addresses} />}</CurrentBook>
    </main>
    <TabBar page="address_book" />
  </>,
  document.body,
);
