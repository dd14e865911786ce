/**
 * The customer's address book, and the address that the order goes to. Ticking one stores nothing until "OK" is tapped.
 */
import { computed, signal } from "@preact/signals";
import type { ShippingAddress } from "../../records/customer";
import { app } from "../../script/app";
import { whileCovered } from "../../script/page/loadingCover";
import { addressStore } from "../../shop/addresses/addressStore";
import { order } from "../../shop/checkout/confirmation/confirmation";
import { didNotCome, reader } from "../../ui/loading/reading";
import { originOf } from "./point/updates";

/** The order goes to a pick-up point. */
export const atPoint = computed(() => order.value?.orders[0]?.shipType === "SHIP_TO_POINT");
/** The customer chose "pick-up point", but no point is known (yet). The back end still has the order going home. */
export const pointMissing = signal(false);
export const pointChosen = computed(() => atPoint.value || pointMissing.value);

/** The order's home address; nothing if it has none or goes to a pick-up point. */
export const home = computed(() => {
  const address = order.value?.orders[0]?.address;
  return atPoint.value || address?.address === undefined ? undefined : address;
});

/** The address book; nothing until it is read. A checkout passes it as a page parameter. */
export const book = signal<readonly ShippingAddress[] | undefined>(app.params("order_details_ems_win").addressBook);

/**
 * The id of the order's address, "" when it has none. At a pick-up point: of the address used on a switch back to home.
 */
export const confirmed = computed(() => {
  const part = order.value?.orders[0];
  if (part && atPoint.value) return originOf(part) || (book.value?.[0]?.addressId ?? "");
  return home.value ? String(part?.addressId || home.value.code || "") : "";
});

/** The book with the order's address first. */
export const addresses = computed(() => {
  const all = book.value ?? [];
  const first = all.filter(({ addressId }) => addressId === confirmed.value);
  return [...first, ...all.filter((address) => !first.includes(address))];
});

/** The id of the address that was tapped in the open list, "" for none; `undefined` while the list is closed. */
export const tapped = signal<string>();
/** The address that the list shows as chosen. The book may have none of that id: the order's own can be deleted. */
export const ticked = computed(() => tapped.value || confirmed.value);
/**
 * The order's address was edited. The order holds it as it was when it was chosen, until the new version is stored with
 * it.
 */
export const homeEdited = signal(false);
/**
 * The address that the customer has tapped, or has edited, is not what the order has. A list that was only looked at
 * changes nothing.
 */
export const tickOpen = computed(() => {
  if (homeEdited.value && !pointChosen.value) return true;
  return Boolean(tapped.value) && (atPoint.value || tapped.value !== confirmed.value);
});

const bookReader = reader();

let newest: Promise<unknown> | undefined;

/** If the reading fails there is no book: the old one may be out of date. */
export async function readBook(): Promise<void> {
  newest = bookReader.read(addressStore.load, (found) => {
    book.value = found;
  });
  await newest;
  if (didNotCome(bookReader.progress.peek())) book.value = undefined;
}

/** Reads the book unless it is known or on its way; gives nothing when it could not be read. */
export async function loadAddresses(): Promise<readonly ShippingAddress[] | undefined> {
  if (!book.peek()) await (bookReader.progress.peek() === "loading" ? newest : readBook());
  return book.peek();
}

export const readBookAgain = (): Promise<void> => whileCovered(readBook);

export function openList(): void {
  tapped.value = "";
}

export async function openBook(): Promise<void> {
  if (await loadAddresses()) openList();
}
