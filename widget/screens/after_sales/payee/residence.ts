/** Where the payee lives, chosen from the address book. Every application names it, whatever the way of payment. */
import { computed, signal } from "@preact/signals";
import type { ShippingAddress } from "../../../records/customer";
import { app } from "../../../script/app";
import { choose } from "../../../script/host";
import { onSignIn } from "../../../script/session";
import { addressStore } from "../../../shop/addresses/addressStore";
import { reader } from "../../../ui/loading/reading";
import { residenceLine } from "./payee";

/** The confirmed address stands first. */
export const book = signal<ShippingAddress[]>([]);
export const residence = signal<ShippingAddress>();
/** The id that is ticked in the open list ("" in an empty one); nothing while the list is closed. */
export const ticked = signal<string>();

/** A tick counts whether or not it has been saved. */
export const residentialAddress = computed(() => {
  const shown = book.value.find(({ addressId }) => addressId === ticked.value) ?? residence.value;
  return shown ? residenceLine(shown) : "";
});

export function openList(): void {
  ticked.value = book.value[0]?.addressId ?? "";
}

export function closeList(): void {
  ticked.value = undefined;
}

export function confirmAddress(): void {
  const id = ticked.value ?? residence.value?.addressId;
  const chosen = book.value.find(({ addressId }) => addressId === id) ?? book.value[0];
  if (!chosen) return;
  book.value = [chosen, ...book.value.filter((address) => address !== chosen)];
  residence.value = chosen;
  closeList();
}

const { progress, read } = reader();
export const bookProgress = progress;

export async function loadBook(): Promise<void> {
  const addresses = await read(addressStore.load);
  if (!addresses) return;
  book.value = addresses;
  confirmAddress();
}

export async function addAddress(): Promise<void> {
  const answer = await choose("new_address_win", {}, "addOneNewAddress");
  if (!answer) return;
  const added = (await addressStore.one(answer.newAddressId))?.resp[0];
  if (!added) return loadBook();
  book.value = [...book.value.filter(({ addressId }) => addressId !== added.addressId), added];
  openList();
}

app.events.on("selectAddressRefresh", loadBook);
// Most forms don't show the book, so nobody would ask for it again.
onSignIn(() => progress.value === "signedOut" && loadBook());
