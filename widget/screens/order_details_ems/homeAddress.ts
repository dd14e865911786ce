/** The customer's addresses, and the one that the order goes to. A tick says what is meant; only its "OK" writes it. */
import { computed, signal } from "@preact/signals";
import type { ShippingAddress } from "../../records/customer";
import { app } from "../../script/app";
import { addressStore } from "../../shop/addresses/addressStore";
import { order } from "../../shop/checkout/confirmation/confirmation";
import { originOf } from "./point/updates";

/** The order goes to a pick-up point. */
export const atPoint = computed(() => order.value?.orders[0]?.shipType === "SHIP_TO_POINT");
/** The customer has chosen a point, but there is none to write: the order must not go home meanwhile. */
export const pointMissing = signal(false);
export const pointChosen = computed(() => atPoint.value || pointMissing.value);

/** The home that the order goes to, if any. */
export const home = computed(() => {
  const address = order.value?.orders[0]?.address;
  return atPoint.value || address?.address === undefined ? undefined : address;
});

/** Nothing until it is known; a checkout brings it along. */
export const book = signal<readonly ShippingAddress[] | undefined>(app.params("order_details_ems_win").addressBook);

/** Address of the order, "" when it has none; at a point, the one that it would go back to. */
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

/** While the list is open: the ticked address, "" for none. */
export const ticked = signal<string | undefined>(undefined);
export const tickOpen = computed(() => Boolean(ticked.value) && (atPoint.value || ticked.value !== confirmed.value));

/** Reads the book unless it is known; nothing when it did not come. */
export async function loadAddresses(): Promise<readonly ShippingAddress[] | undefined> {
  if (!book.peek()) book.value = await addressStore.load();
  return book.peek();
}

async function readBookAgain(): Promise<void> {
  book.value = (await addressStore.load()) ?? book.peek();
}

/** The map of pick-up points leads to a list of addresses of its own, where the book may be changed. */
export function followBook(): void {
  app.events.on("addOneNewAddress", readBookAgain);
  app.events.on("editOneNewAddress", readBookAgain);
  app.events.on("deleteAddress", readBookAgain);
}

export function openList(): void {
  ticked.value = addresses.peek()[0]?.addressId ?? "";
}

export async function openBook(): Promise<void> {
  if (await loadAddresses()) openList();
}
