import type { ShippingAddress } from "../../records/customer";
import { Fold } from "../../ui/Fold";
import { Choice } from "../../ui/fields/Choice";
import { addressLine, fullName, phoneOf } from "./addressLine";
import { mostAddresses } from "./addressStore";
import "./addresses.css";

interface AddressListTexts {
  already_chosen: string;
  choice: string;
  edit: string;
  del: string;
  look_more: string;
  put_more: string;
  add_receipt_address: string;
}

interface AddressListProps {
  addresses: readonly ShippingAddress[];
  ticked: string;
  label: string;
  t: AddressListTexts;
  /** How a card writes its address, unless as an order does. */
  line?: (address: ShippingAddress) => string;
  phone?: (address: ShippingAddress) => string;
  onTick: (addressId: string) => void;
  onDelete: (addressId: string) => void;
  onEdit: (addressId: string) => void;
  onAdd: () => void;
}

function AddressCard({ address, ...list }: AddressListProps & { address: ShippingAddress }) {
  const { t, onEdit, line = addressLine, phone = phoneOf } = list;
  const { addressId } = address;
  const chosen = addressId === list.ticked;
  const effect = chosen ? t.already_chosen : t.choice;
  return (
    <div class="address-card">
      <Choice state={chosen ? "chosen" : "free"} onChoose={() => list.onTick(addressId)}>
        <b>{fullName(address) || address.consignee}</b>
        <span>{line(address)}</span>
        <span class="quiet">{phone(address)}</span>
        <em>{effect}</em>
      </Choice>
      <p data-beside={effect}>
        <button type="button" class="link" onClick={() => onEdit(addressId)}>
          {t.edit}
        </button>

        <button type="button" class="link" onClick={() => list.onDelete(addressId)}>
          {t.del}
        </button>
      </p>
    </div>
  );
}

/** The address book to choose from: three, and the rest behind a link. */
export function AddressList(list: AddressListProps) {
  const { addresses, t, onAdd } = list;
  return (
    <>
      <div role="radiogroup" aria-label={list.label}>
        <Fold more={t.look_more} less={t.put_more}>
          {addresses.map((address) => (
            <AddressCard key={address.addressId} {...list} address={address} />
          ))}
        </Fold>
      </div>
      {addresses.length < mostAddresses && (
        <button type="button" class="link add" onClick={onAdd}>
          {t.add_receipt_address}
        </button>
      )}
    </>
  );
}
