import type { TempOrderAddress } from "../../records/checkout";
import type { ShippingAddress } from "../../records/customer";

type Place = Pick<
  Partial<ShippingAddress> & TempOrderAddress,
  | "detailAddress"
  | "provinceName"
  | "cityName"
  | "streetName"
  | "buildingName"
  | "address"
  | "shipPointId"
  | "region"
  | "city"
  | "street"
  | "house"
>;

/** Records may say that a part is missing in words. */
export const known = (part: string | null | undefined) =>
  !part || ["undefined", "null", "-"].includes(part) ? "" : part;

/** An address in one line; one that came from a suggestion is that text, without its flat. */
export function addressLine(place: Place): string {
  const whole = known(place.detailAddress);
  if (whole) return whole;
  const flat = known(place.address);
  const parts = place.shipPointId
    ? [place.region, place.city, place.street, place.house]
    : [place.provinceName, place.cityName, place.streetName, place.buildingName];
  return parts.map(known).filter(Boolean).join(", ") + (flat && `,${flat}`);
}

/** Joins the flat to a line that goes to the back end. */
export const asSent = (line: string, flat: string) => `${line} ${flat}`;

/** On screen a bare number after the house's would read as a part of it: "д 7 5". */
const asShown = (line: string, flat: string) =>
  /\d\s*$/.test(line) && /^\s*\d/.test(flat) ? `${line.trimEnd()}, ${flat.trim()}` : asSent(line, flat);

/** The same with the flat in every case, as a parcel needs it. */
export function addressWithFlat(place: Place, join = asShown): string {
  const flat = known(place.detailAddress) && known(place.address);
  return flat ? join(addressLine(place), flat) : addressLine(place);
}

/** As the address book writes it: the flat follows as it was typed, also a dash. */
export function bookLine({ address, ...place }: Place, join = asShown): string {
  return address ? join(addressLine(place), address).trimStart() : addressLine(place);
}

/** "Королёва Анна Игоревна" */
export function fullName({ lastName, firstName, middleName }: Partial<ShippingAddress> & TempOrderAddress): string {
  return [lastName, firstName, middleName].map(known).filter(Boolean).join(" ");
}

/** The number to reach somebody at: the mobile, else the landline. */
export function phoneOf({ mobileNumber, areaCode, fixedNumber }: ShippingAddress): string {
  return mobileNumber || `${areaCode}-${fixedNumber}`;
}
