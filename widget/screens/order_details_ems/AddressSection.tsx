import { t } from "../../script/texts/ru_RU/order_details_ems";
import { AddressList } from "../../shop/addresses/AddressList";
import { addressWithFlat, fullName } from "../../shop/addresses/addressLine";
import { ScrollToControl } from "../../ui/ScrollToControl";
import { home } from "./delivery";
import { add, addresses, confirmTick, deleteAddress, edit, openList, ticked } from "./homeAddress";
import { markedGap, places } from "./marks";

function Summary() {
  const address = home.value;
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
  const open = ticked.value !== undefined;
  const canChange = addresses.value.length > 0 || add !== undefined;
  return (
    <section class="card home" id={places.address} tabIndex={-1}>
      <header class="section-head">
        <h2 class="heading">{t.receipt_information}</h2>
        {canChange && !open && (
          <button type="button" class="link" onClick={openList}>
            {t.edit}
          </button>
        )}
      </header>
      {ticked.value === undefined ? (
        <Summary />
      ) : (
        <>
          <AddressList
            addresses={addresses.value}
            ticked={ticked.value}
            label={t.receipt_information}
            t={t}
            onTick={(addressId) => {
              ticked.value = addressId;
            }}
            onDelete={deleteAddress}
            onEdit={edit}
            onAdd={add}
          />
          {markedGap.value?.at === "tick" && <p class="wrong">{t.msg_4}</p>}
          <button
            type="button"
            class="button second"
            onClick={async () => {
              await confirmTick();
              ScrollToControl(places.address);
            }}
          >
            {t.sure}
          </button>
        </>
      )}
    </section>
  );
}
