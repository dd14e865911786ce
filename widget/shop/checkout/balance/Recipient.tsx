import type { TempOrderAddress } from "../../../records/checkout";
import { addressWithFlat } from "../../addresses/addressLine";
import { getPCAStrWithCode } from "../../regions/getPCAStrWithCode";

/** The packaged regions don't know every place; and where an address names its street, `address` is only the flat. */
function placeOf(place: TempOrderAddress): string {
  const { state = "", city = "", district = "", address = "", detailAddress, streetName } = place;
  return detailAddress || streetName ? addressWithFlat(place) : getPCAStrWithCode([state, city, district]) + address;
}

interface RecipientProps {
  address: TempOrderAddress;
  /** By default the mobile number as it is stored, else the landline. */
  phone?: string;
}

/** Who gets a pre-sale order, and where. */
export function Recipient({ address, phone = address.userPhone || address.fixPhone }: RecipientProps) {
  return (
    <address>
      <b>{address.name}</b>
      <span>{placeOf(address)}</span>
      <span class="quiet">{phone}</span>
    </address>
  );
}
