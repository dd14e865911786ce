import type { TempOrderAddress } from "../../../records/checkout";
import { addressWithFlat } from "../../addresses/addressLine";
import { getPCAStrWithCode } from "../../regions/getPCAStrWithCode";

/**
 * The address's own names come first, for the packaged region list lacks some places. Only an address without a street
 * is built from region codes; in any other, `address` holds just the flat.
 */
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
