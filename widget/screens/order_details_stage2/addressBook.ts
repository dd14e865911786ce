/** The customer's addresses, for who came here to send the order elsewhere. A tick says what is meant; "CONFIRM" writes it. */
import { computed, signal } from "@preact/signals";
import type { ShippingAddress } from "../../records/customer";
import { app } from "../../script/app";
import { oneAtATime } from "../../script/oneAtATime";
import { t } from "../../script/texts/ru_RU/order_details_stage2";
import { withoutWayBack } from "../../script/withoutWayBack";
import { addressStore } from "../../shop/addresses/addressStore";
import { openAddressEdit } from "../../shop/addresses/openForms";
import { order, stored } from "../../shop/checkout/confirmation/confirmation";
import { reading } from "../../ui/loading/reading";
import { addressChoice, addressUpdate } from "./addressChoice";
import { params, part } from "./shownOrder";

const book = signal<readonly ShippingAddress[]>([]);

/** Whether the book has come. */
export const loaded = reading(async () => {
  const found = await addressStore.load();
  if (found) book.value = found;
  return found && true;
});

/** The book with the order's address first. */
export const addresses = computed(() => {
  const own = ({ addressId }: ShippingAddress) => Number(addressId === part.value?.addressId);
  return book.value.toSorted((one, other) => own(other) - own(one));
});

export const listOpen = signal(false);
/** The first address counts as ticked until another one is tapped. */
export const tapped = signal<string>();
const firstId = () => addresses.value[0]?.addressId;
export const ticked = computed(() => tapped.value ?? firstId() ?? "");

/** True once the order goes to the ticked address; only then does the checkout hear of it. */
export const confirmAddress = oneAtATime(async () => {
  const address = addresses.peek().find(({ addressId }) => addressId === ticked.peek());
  const tempId = order.peek()?.tempId;
  if (!address || !tempId) return false;
  const written = await withoutWayBack(() => stored.setWay(addressUpdate(tempId, address)));
  if (written) app.events.send("addressInfo", addressChoice(address));
  // Whatever became of it, the closed list shows where the order goes.
  listOpen.value = false;
  tapped.value = undefined;
  return written;
});

/** The customer has ticked an address that the order doesn't go to yet. */
export const tickIsNew = (): boolean => tapped.peek() !== undefined && tapped.peek() !== part.peek()?.addressId;

export async function deleteAddress(addressId: string): Promise<void> {
  if ((await app.confirm(t.confirm_deletion, [t.confirm, t.cancel], t.tips)) !== 0) return;
  const wasFirst = addressId === firstId();
  if (!(await addressStore.remove(addressId))) return;
  app.toast(t.address_del_success);
  book.value = book.peek().filter((address) => address.addressId !== addressId);
  tapped.value = undefined;
  if (wasFirst) await loaded.read();
}

let edited: string | undefined;

export function editAddress(addressId: string): void {
  edited = addressId;
  openAddressEdit(addressId);
}

async function takeEdited(): Promise<void> {
  const id = edited;
  const changed = id && (await addressStore.one(id))?.resp[0];
  if (!changed) return;
  book.value = book.peek().map((address) => (address.addressId === id ? changed : address));
  if (id === firstId()) app.events.send("addressInfo", addressChoice(changed));
}

async function takeAdded(addressId: string): Promise<void> {
  const added = (await addressStore.one(addressId))?.resp[0];
  if (!added) return;
  book.value = [...book.peek().filter((address) => address.addressId !== added.addressId), added];
  tapped.value = undefined;
}

export function keepAddressBook(): void {
  if (!params.isPressExpInfo) return;
  listOpen.value = true;
  app.on("appear", () => {
    listOpen.value = true;
  });
  app.events.on("editOneNewAddress", takeEdited);
  app.events.on("addOneNewAddress", ({ newAddressId }) => takeAdded(newAddressId));
}
