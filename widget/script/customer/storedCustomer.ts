/**
 * What the device stores of the customer, and whose it is. A token doesn't say whom it belongs to, so when a new one
 * comes, the last customer's values are put aside until the back end has named its owner. The same customer gets them
 * back; another one never sees them.
 */
import type { Store } from "../../../runtime";
import { jiemic } from "../cipher";
import type { Belongings, SharedKeys, TokenOwner } from "../contracts/storage";

type Shared = Store<SharedKeys>;

/** Recently viewed and scanned products are the device's, and are not among them. */
const belongings = [
  "memberid",
  "accesstoken",
  "sid",
  "UserPhoneNumber",
  "addressId",
  "storeCode",
  "storeName",
  "localProvince",
  "localPrice",
  "fee",
  "orderId",
  "newOrderId",
  "deadLine",
  "placings",
] as const satisfies (keyof Belongings)[];

/** Whether two tokens are known to be one customer's. */
export const oneCustomer = (one: TokenOwner, other: TokenOwner): boolean =>
  one.fingerprint === other.fingerprint || (Boolean(one.id) && one.id === other.id);

/** The end of the cipher text depends on the whole token, and is too short to be deciphered. */
export const fingerprintOf = (enciphered: string | undefined): string => String(enciphered).slice(-16);

function takeBelongings(shared: Shared): Partial<Belongings> {
  const taken = Object.fromEntries(belongings.map((key) => [key, shared.get(key)]));
  for (const key of belongings) shared.remove(key);
  return taken;
}

/**
 * The owner of the newest token, also after a 401; nothing for a visitor or after a sign-out. This also writes: on
 * meeting a new token it stores an owner without an id, and puts the last customer's values aside.
 */
export function storedCustomer(shared: Shared): TokenOwner | undefined {
  const last = shared.get("customer");
  const enciphered = shared.get("ectoken");
  const fingerprint = fingerprintOf(enciphered);
  if (fingerprint === last?.fingerprint || !jiemic(enciphered)) return last;

  if (last) {
    const values = takeBelongings(shared);
    if (last.id) shared.set("formerCustomer", { id: last.id, values });
  }
  shared.set("customer", { fingerprint });
  return { fingerprint };
}

/** Stores a token's owner, unless a newer token has come. The same customer gets back the values that were put aside. */
export function keepOwner(shared: Shared, owner: TokenOwner): void {
  if (storedCustomer(shared)?.fingerprint !== owner.fingerprint) return;
  const former = shared.get("formerCustomer");
  shared.set("customer", owner);
  shared.remove("formerCustomer");
  if (!former || former.id !== owner.id) return;
  for (const key of belongings) {
    const value = shared.get(key) ?? former.values[key];
    if (value !== undefined) shared.set(key, value);
  }
}

/** After a sign-out nothing of the customer stays. */
export function forgetCustomer(shared: Shared): void {
  for (const key of ["ectoken", "customer", "formerCustomer", ...belongings] as const) shared.remove(key);
}
