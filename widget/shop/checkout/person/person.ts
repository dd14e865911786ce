/** Who receives an order at a pick-up point or collects it in a store. */
import type { TempOrder } from "../../../records/checkout";
import { isWireNumber, usualNumber } from "../../account/phone";

export interface Person {
  lastName: string;
  firstName: string;
  middleName: string;
  /** "+7" followed by digits. A number that comes from the back end may lack the "+7". */
  phone: string;
}

type Names = Omit<Person, "phone">;

export const longestName = 20;
export const phonePrefix = "+7";

/**
 * Filters what is typed into a name field. A blank at the end stays until the field is left: a second name may follow.
 */
export const cyrillic = (typed: string): string => typed.replace(/[^а-яё -]/gi, "").trimStart();

/**
 * Orders store a name as one text. Two or three words are last, first and middle name; any other count gives empty
 * names.
 */
export function splitName(stored: string): Names {
  const words = stored.split(" ");
  const [lastName = "", firstName = "", middleName = ""] = words.length === 2 || words.length === 3 ? words : [];
  return { lastName, firstName, middleName };
}

/** Removes blanks within each name: `splitName` would later take such a name for two. */
export function withoutBlanks({ lastName, firstName, middleName, phone }: Person): Person {
  const joined = (name: string) => name.replace(/\s/g, "");
  return { lastName: joined(lastName), firstName: joined(firstName), middleName: joined(middleName), phone };
}

export const joinName = ({ lastName, firstName, middleName }: Names): string =>
  [lastName, firstName, middleName].filter(Boolean).join(" ");

/** A name that has lost its blanks and a number that is written in another way make no new person. */
export function isSamePerson(one: Person, other: Person): boolean {
  const sameName = joinName(withoutBlanks(one)) === joinName(withoutBlanks(other));
  return sameName && usualNumber(one.phone) === usualNumber(other.phone);
}

/** A copy of the order with this person in it. */
export const withPerson = (order: TempOrder, userName: string, userPhone: string): TempOrder => ({
  ...order,
  orders: order.orders.map((part) => ({ ...part, userName, userPhone })),
});

export interface PersonFault {
  field: keyof Person;
  why: "empty" | "invalid";
}

export const allowedName = /^[A-Za-z0-9\u00a0-\u024f\u0400-\u052f-]*$/;

/** The first faulty field, if there is one. */
export function checkPerson(typed: Person): PersonFault | undefined {
  const person = withoutBlanks(typed);
  const empty = (["lastName", "firstName"] as const).find((field) => !person[field]);
  if (empty) return { field: empty, why: "empty" };
  const odd = (["lastName", "firstName", "middleName"] as const).find((field) => !allowedName.test(person[field]));
  if (odd) return { field: odd, why: "invalid" };
  const { phone } = person;
  if (!phone) return { field: "phone", why: "empty" };
  if (phone.startsWith(phonePrefix) && !isWireNumber(phone)) return { field: "phone", why: "invalid" };
  return undefined;
}
