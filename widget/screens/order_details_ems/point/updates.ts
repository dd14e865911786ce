/** What back end and host are told of the choice between the customer's home and a pick-up point. */
import type { PickPoint } from "../../../records/addresses";
import type { TempOrderAddress, TempOrderAddressUpdate, TempSubOrder } from "../../../records/checkout";
import type { HostRequests } from "../../../script/contracts/hostRequests";
import { addressLine } from "../../../shop/addresses/addressLine";
import { type Person, withoutBlanks } from "../../../shop/checkout/person/person";

/**
 * The id of the home address that a point order remembers, for a switch back. The back end may send the text "null" for
 * none.
 */
export function originOf({ originAddress: { addressId } }: TempSubOrder): string {
  return addressId === "null" ? "" : addressId;
}

export const homeUpdate = (tempId: string, addressId: string, origin: string): TempOrderAddressUpdate => ({
  distribution: "EXPRESS",
  tempId,
  distributionId: addressId,
  shipType: "SHIP_TO_HOME",
  originAddress: { addressId: origin },
  contact: {},
});

export function pointUpdate(tempId: string, pointId: string, origin: string, person: Person): TempOrderAddressUpdate {
  const { phone, lastName, firstName, middleName } = withoutBlanks(person);
  return {
    distribution: "EXPRESS",
    tempId,
    distributionId: pointId,
    shipType: "SHIP_TO_POINT",
    originAddress: { addressId: origin },
    contact: { userPhone: phone, lastName, firstName, middleName, name: `${lastName} ${firstName} ${middleName}` },
  };
}

/** The address of a point order, in the form that the point search gives. */
export const pointOfOrder = (address: TempOrderAddress) =>
  ({
    ...address,
    pointName: address.siteName,
    pointId: address.shipPointId ?? "",
    detailAdress: addressLine(address),
  }) satisfies PickPoint;

/** The request that opens the host's map of points at the order's address. */
export function mapRequest(part: TempSubOrder): HostRequests["sitePointH5"] {
  const { address } = part;
  const place = part.shipType === "SHIP_TO_POINT" ? pointOfOrder(address) : address;
  const known = Object.keys(address).length > 0;
  return {
    pickupAddress: JSON.stringify(known ? { ...place, cityCode: address.city, stateCode: address.state } : ""),
    addressId: originOf(part) || part.addressId,
  };
}

/** Drops the dialling code of a number that is stored like "+7-9123456789". */
export const handlPhone = (phone: string): string =>
  phone.includes("+") && phone.includes("-") ? (phone.split("-")[1] ?? "") : phone;
