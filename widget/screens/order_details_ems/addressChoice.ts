/** What the customer does in the open address book. */
import { app } from "../../script/app";
import { choose } from "../../script/host";
import { t as common } from "../../script/texts/fixed/dialogs";
import { t } from "../../script/texts/ru_RU/order_details_ems";
import { addressStore } from "../../shop/addresses/addressStore";
import { afterUnansweredSave } from "../../shop/checkout/confirmation/unansweredSave";
import { readAnew, sendHome } from "./delivery";
import { addresses, book, confirmed, home, openList, readBookAgain, ticked } from "./homeAddress";

/** Stores the ticked address with the order; true when that came through. */
export async function confirmTick(): Promise<boolean> {
  const address = addresses.peek().find(({ addressId }) => addressId === ticked.peek());
  if (!address) {
    await app.alert(t.msg_9, t.sure, t.tips);
    return false;
  }
  const written = await sendHome(address);
  // The list closes after a failure too: the summary then shows where the order really goes.
  ticked.value = undefined;
  return written;
}

export async function deleteAddress(addressId: string): Promise<void> {
  if (addressId === confirmed.peek()) return app.alert(t.msg_1, t.sure, t.tips);
  if ((await app.confirm(t.confirm_deletion, [common.confirm, common.cancel], t.tips)) !== 0) return;
  // After a lost answer the address may be gone all the same.
  if (!(await addressStore.remove(addressId))) return refreshBook();
  app.toast(t.address_del_success);
  book.value = book.peek()?.filter((address) => address.addressId !== addressId);
  openList();
}

/** Brings an address that a form has saved into the book. If it can't be read alone, the whole book is read. */
async function readSaved(id: string): Promise<void> {
  const saved = (await addressStore.one(id))?.resp[0];
  const known = book.peek();
  if (!saved || !known) return readBookAgain();
  const at = known.findIndex(({ addressId }) => addressId === saved.addressId);
  book.value = at < 0 ? [...known, saved] : known.with(at, saved);
}

/** Ticks the order's address in a book that has changed. A customer's first address becomes the order's at once. */
async function showChangedBook(): Promise<void> {
  openList();
  if (book.peek()?.length === 1 && !home.peek()) await confirmTick();
}

export async function addAddress(): Promise<void> {
  const answer = await choose("new_address_win", {}, "addOneNewAddress");
  if (!answer) return;
  await readSaved(answer.newAddressId);
  await showChangedBook();
}

export async function editAddress(addressId: string): Promise<void> {
  const reply = await addressStore.one(addressId);
  if (!reply) return;
  // The event has no value, so the result of `choose` doesn't tell a save from a return without one.
  let saved = false;
  const stopHearing = app.events.on("editOneNewAddress", () => {
    saved = true;
  });
  await choose("edit_address_win", reply, "editOneNewAddress", { as: "edit_Address_win" });
  stopHearing();
  if (!saved) return;
  await readSaved(addressId);
  if (addressId === confirmed.peek()) await readAnew();
}

/** Reads the whole book again. An open list keeps its tick, if that address is still there. */
export async function refreshBook(): Promise<void> {
  await readBookAgain();
  const tick = ticked.peek();
  const tickGone = book.peek()?.every(({ addressId }) => addressId !== tick);
  if (tick !== undefined && tickGone) await showChangedBook();
}

/** "Try again" in the bar: brings the order, and the book if that is missing too. */
export function retry(): void {
  readAnew();
  if (!book.peek()) refreshBook();
}

export function followAddressForms(): void {
  afterUnansweredSave(() => {
    readAnew();
    refreshBook();
  });
}
