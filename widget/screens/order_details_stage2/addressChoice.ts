/** An address of the book in the forms that the back end and the checkout's `addressInfo` event take. */
import type { TempOrderAddressUpdate } from "../../records/checkout";
import type { ShippingAddress } from "../../records/customer";
import { withCode } from "../../shop/checkout/balance/presaleOrder";

/**
 * With no mobile number the landline is joined to its area code by a hyphen, so "010" and
 * "5551234" give "010-5551234".
 */
export const listPhone = ({ mobileNumber, nationalCode, areaCode, fixedNumber }: ShippingAddress): string =>
  mobileNumber ? withCode(nationalCode, mobileNumber) : `${areaCode}-${fixedNumber}`;

/**
 * Differs from `listPhone` only for a landline, which goes out here without its area code.
 */
const chosenPhone = (address: ShippingAddress) => (address.mobileNumber ? listPhone(address) : address.fixedNumber);

export const addressUpdate = (tempId: string, address: ShippingAddress): TempOrderAddressUpdate => ({
  distribution: "EXPRESS",
  tempId,
  distributionId: address.addressId,
  contact: { userPhone: chosenPhone(address), name: address.consignee },
});

/**
 * `confirmAddress` sends this after storing `addressUpdate`; both take the phone from
 * `chosenPhone`, so the event names the number just stored.
 */
export const addressChoice = (address: ShippingAddress) => ({
  key1: address.consignee,
  key2: [address.provinceName, address.cityName, address.districtName].join(""),
  key3: address.address,
  key4: chosenPhone(address),
  key5: address.addressId,
  key6: address,
});
