/*
 * Shows where the payee lives and lets the customer choose another address from the book. All the
 * state is in the signals of residence.ts: the list counts as open while `ticked` holds an id, and
 * a tap on an entry changes only that. The button below the list then makes the ticked address the
 * residence, which closes the list and brings the single line back.
 */
import type { ShippingAddress } from "../../../records/customer";
import { t as controls } from "../../../script/texts/fixed/controls";
import { t } from "../../../script/texts/ru_RU/after_sales";
import { bookLine, known } from "../../../shop/addresses/addressLine";
import { mostAddresses } from "../../../shop/addresses/addressStore";
import { Fold } from "../../../ui/Fold";
import { Choice } from "../../../ui/fields/Choice";
import { Retry } from "../../../ui/loading/Retry";
import { didNotCome } from "../../../ui/loading/reading";
import { addAddress, book, bookProgress, confirmAddress, loadBook, openList, residence, ticked } from "./residence";

/** The same parts as the back end gets, set apart for the eye. */
const written = (address: ShippingAddress) =>
  bookLine({ ...address, detailAddress: "", address: known(address.address) });

/**
 * A tick leaves the order of the list alone; confirmAddress moves the chosen address to the front.
 */
function Entry({ address }: { address: ShippingAddress }) {
  const chosen = address.addressId === ticked.value;
  const tick = () => {
    ticked.value = address.addressId;
  };
  return (
    <Choice state={chosen ? "chosen" : "free"} onChoose={tick}>
      {written(address)}
      <em class="quiet">{chosen ? t.selected : t.choice}</em>
    </Choice>
  );
}

/**
 * The length as key makes a new Fold when an address is added, so the state of the old one is
 * dropped. An empty list has no button to confirm, because confirmAddress would find nothing and
 * leave the list open.
 */
function List({ addresses }: { addresses: ShippingAddress[] }) {
  return (
    <>
      <div role="radiogroup" aria-label={t.Address_of_living}>
        <Fold key={addresses.length} more={t.view_more} less={t.put_more}>
          {addresses.map((address) => (
            <Entry key={address.addressId} address={address} />
          ))}
        </Fold>
      </div>
      {addresses.length > 0 && (
        <button type="button" class="button second" onClick={confirmAddress}>
          {t.complete}
        </button>
      )}
      {addresses.length < mostAddresses && (
        <button type="button" class="link" onClick={addAddress}>
          {t.add_shipping_address}
        </button>
      )}
    </>
  );
}

/** The payee's address, and the address book to choose another from. */
export function Residence() {
  // Compared with undefined because an empty book opens with "" as its tick, and that must count
  // as open.
  const open = ticked.value !== undefined;
  const address = residence.value;
  // Kept apart from `open`, so the offer to load again can stand below the list as well as below
  // the single address.
  const missing = didNotCome(bookProgress.value);
  return (
    <div class="residence">
      <p class="residence-head">
        <span class="quiet">{t.Address_of_living}</span>
        <button type="button" class="link" aria-expanded={open} onClick={() => open || openList()}>
          {t.edit}
        </button>
      </p>
      {open ? (
        <List addresses={book.value} />
      ) : (
        address && <p>{[written(address), known(address.zipcode)].filter(Boolean).join(", ")}</p>
      )}
      {missing && <Retry onAgain={loadBook}>{controls.not_loaded}</Retry>}
    </div>
  );
}
