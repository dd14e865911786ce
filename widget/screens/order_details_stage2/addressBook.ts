/**
 * The address book, shown when the customer tapped the address on the checkout's card. Ticking an address stores
 * nothing until "CONFIRM" is tapped.
 */
import { computed, signal } from "@preact/signals";
import type { ShippingAddress } from "../../records/customer";
import { app } from "../../script/app";
import { oneAtATime } from "../../script/oneAtATime";
import { whileCovered } from "../../script/page/loadingCover";
import { t } from "../../script/texts/ru_RU/order_details_stage2";
import { t as checkout } from "../../script/texts/ru_RU/settlement_stage2";
import { withoutWayBack } from "../../script/withoutWayBack";
import { addressStore } from "../../shop/addresses/addressStore";
import { openAddressEdit, openNewAddress } from "../../shop/addresses/openForms";
import { order, stored } from "../../shop/checkout/confirmation/confirmation";
import { afterUnansweredSave } from "../../shop/checkout/confirmation/unansweredSave";
import { reading } from "../../ui/loading/reading";
import { addressChoice, addressUpdate } from "./addressChoice";
import { params, part } from "./shownOrder";

const book = signal<readonly ShippingAddress[]>([]);

/** Whether the book has come. */
export const loaded = reading(async () => {
  const found = await addressStore.load();
  // After a failure there is no book: the old one may be out of date.
  book.value = found ?? [];
  return found && true;
});

const readBookAgain = () => whileCovered(loaded.read);

/** The id of the order's own address, "" when it has none. That address may be deleted from the book. */
export const ownId = computed(() => part.value?.addressId || part.value?.address.code || "");

/** The book with the order's address first. */
export const addresses = computed(() => {
  const own = ({ addressId }: ShippingAddress) => Number(addressId === ownId.value);
  return book.value.toSorted((one, other) => own(other) - own(one));
});

export const listOpen = signal(false);
/** The order's own address counts as ticked until another one is tapped. */
export const tapped = signal<string>();
export const ticked = computed(() => tapped.value ?? ownId.value);

/** Stores the ticked address and, if that came through, tells the checkout and gives true. */
export const confirmAddress = oneAtATime(async () => {
  const address = addresses.peek().find(({ addressId }) => addressId === ticked.peek());
  const tempId = order.peek()?.tempId;
  if (!address) app.toast(checkout.select_express_address);
  if (!address || !tempId) return false;
  const written = await stored.setWay(addressUpdate(tempId, address));
  if (written) app.events.send("addressInfo", addressChoice(address));
  // The list closes after a failure too: the summary then shows where the order really goes.
  listOpen.value = false;
  tapped.value = undefined;
  return written;
});

/** The customer has tapped another address in the open list than the order has. */
export const tickIsNew = (): boolean => listOpen.peek() && ticked.peek() !== ownId.peek();

export async function deleteAddress(addressId: string): Promise<void> {
  if ((await app.confirm(t.confirm_deletion, [t.confirm, t.cancel], t.tips)) !== 0) return;
  // After a lost answer the address may be gone all the same.
  if (!(await addressStore.remove(addressId))) return readBookAgain();
  app.toast(t.address_del_success);
  book.value = book.peek().filter((address) => address.addressId !== addressId);
  tapped.value = undefined;
  if (addressId === ownId.peek()) await readBookAgain();
}

/** The address whose form was opened last; nothing when that was the form for a new one. */
let edited: string | undefined;

export function editAddress(addressId: string): void {
  edited = addressId;
  openAddressEdit(addressId);
}

export function addAddress(): void {
  edited = undefined;
  openNewAddress();
}

/** The order holds a copy of its address. When the checkout hears of an edit, it stores the address anew. */
function tellOfEdit(): void {
  const own = addresses.peek().find(({ addressId }) => addressId === ownId.peek());
  if (own && own.addressId === edited) app.events.send("addressInfo", addressChoice(own));
}

async function takeEdited(): Promise<void> {
  const id = edited;
  if (!id) return;
  const changed = (await addressStore.one(id))?.resp[0];
  if (changed) book.value = book.peek().map((address) => (address.addressId === id ? changed : address));
  else await readBookAgain();
  tellOfEdit();
}

async function takeAdded(addressId: string): Promise<void> {
  const added = (await addressStore.one(addressId))?.resp[0];
  if (added) book.value = [...book.peek().filter((address) => address.addressId !== added.addressId), added];
  else await readBookAgain();
  // The first address of an empty book was made for this order.
  tapped.value = book.peek().length === 1 ? addressId : undefined;
}

/** Reads the whole book again: after a save without an answer, and after a reading that failed. */
export async function refreshBook(): Promise<void> {
  await readBookAgain();
  tellOfEdit();
}

export function keepAddressBook(): void {
  if (!params.isPressExpInfo) return;
  listOpen.value = true;
  app.on("appear", () => {
    listOpen.value = true;
  });
  // The checkout hears of an edit only after these readings, so the page can't be left during them.
  afterUnansweredSave(() => withoutWayBack(refreshBook));
  app.events.on("editOneNewAddress", () => withoutWayBack(takeEdited));
  app.events.on("addOneNewAddress", ({ newAddressId }) => takeAdded(newAddressId));
}
