import type { GiftAddress, TempOrderAddress } from "../../../records/checkout";
import { addressWithFlat, asSent } from "../../addresses/addressLine";

/** Where the gifts of a balance go. Of an order's address that names its street, `address` holds just the flat. */
export function giftAddressOf(place: TempOrderAddress): GiftAddress {
  const { name, fixPhone, userPhone, zipcode, state, city, district, detailAddress, streetName } = place;
  const address = detailAddress || streetName ? addressWithFlat(place, asSent) : place.address;
  return { name, fixPhone, userPhone, address, zipcode, state, city, district };
}
