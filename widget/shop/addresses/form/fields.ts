/** What the customer types into an address form, whichever way the address itself is found. */
import type { ShippingAddress } from "../../../records/customer";
import type { t as editTexts } from "../../../script/texts/ru_RU/edit_address";
import { plainDashes } from "../../../ui/fields/plainDashes";
import { usualNumber } from "../../account/phone";

export type StoredAddress = Partial<ShippingAddress> & { addressId: string };

/** Which of the four forms this is. */
export interface FormKind {
  /** One line from the outside service's suggestions or, while that is down, level by level. */
  source: "suggest" | "manual";
  /** The address being edited; absent in a form for a new one. */
  stored?: StoredAddress | undefined;
  t: Omit<typeof editTexts, "edit_address_success">;
}

export interface Fields {
  lastName: string;
  firstName: string;
  middleName: string;
  mobile: string;
  /** Without the "8" that stands before the field. */
  areaCode: string;
  landline: string;
  flat: string;
  postcode: string;
}

const text = (value: string | number | null | undefined, missing = "") => String(value ?? missing);

/** Keyboards add a blank to "12", and offer any dash for "none". */
export const plainFlat = (typed: string): string => plainDashes(typed).trim();

/** The manual form asks for the whole address anew, flat and postcode too. */
export function startFields({ source, stored }: Omit<FormKind, "t">): Fields {
  const areaCode = text(stored?.areaCode);
  return {
    lastName: text(stored?.lastName),
    firstName: text(stored?.firstName),
    middleName: text(stored?.middleName),
    mobile: usualNumber(text(stored?.mobilenumber, "+7")),
    areaCode: areaCode.slice(areaCode.includes("+7") ? 2 : 1),
    landline: text(stored?.fixednumber),
    flat: source === "suggest" ? plainFlat(text(stored?.address)) : "",
    postcode: source === "suggest" ? text(stored?.zipcode) : "",
  };
}

export function areaCodeToSend(typed: string, { source, stored }: Omit<FormKind, "t">): string {
  if (!typed || (stored && typed.includes("+7"))) return typed;
  return `8${stored && source === "manual" && typed.includes("+") ? typed.slice(1) : typed}`;
}
