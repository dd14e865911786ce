/** What the customer types into an address form, whichever way the address itself is found. */
import type { ShippingAddress } from "../../../records/customer";
import type { t as editTexts } from "../../../script/texts/ru_RU/edit_address";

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

/** The manual form asks for the whole address anew, flat and postcode too. */
export function startFields({ source, stored }: Omit<FormKind, "t">): Fields {
  const areaCode = text(stored?.areaCode);
  return {
    lastName: text(stored?.lastName),
    firstName: text(stored?.firstName),
    middleName: text(stored?.middleName),
    mobile: text(stored?.mobilenumber, "+7"),
    areaCode: areaCode.slice(areaCode.includes("+7") ? 2 : 1),
    landline: text(stored?.fixednumber),
    flat: source === "suggest" ? text(stored?.address) : "",
    postcode: source === "suggest" ? text(stored?.zipcode) : "",
  };
}

const mobileLength = 12;

/** "+7" can't be deleted. A whole number that is pasted or completed by the browser loses its blanks and brackets. */
export function mobileInput(typed: string): string {
  if (typed.length < 2) return "+7";
  const plain = typed.replace(/[\s()-]/g, "").replace(/^\+7(?=\+7)/, "");
  return typed.length > mobileLength && /^\+7\d{10}$/.test(plain) ? plain : typed.slice(0, mobileLength);
}

export function areaCodeToSend(typed: string, { source, stored }: Omit<FormKind, "t">): string {
  if (!typed || (stored && typed.includes("+7"))) return typed;
  return `8${stored && source === "manual" && typed.includes("+") ? typed.slice(1) : typed}`;
}
